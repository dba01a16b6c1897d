/*
 * Builds small signs as SVG markup from the shape helpers. `SIGNS` maps a name to a function that
 * puts the given colour into some part of the sign, while the other parts keep fixed colours.
 * Nothing is shared between calls. The order of the joined strings matters, as later shapes cover
 * earlier ones and hide their loose ends. Parts that are tilted or repeated are drawn around (0,
 * 0) and then placed with `at`.
 */
import { INK, mix } from './colours'
import { at, box, circle, flat, glint, line, oval, solid, star } from './svg'

const [GOLD, STEEL, WOOD, CREAM, GLASS] = ['#FFC63F', '#B9C6DA', '#B5713F', '#FFEBC8', '#DDF1FA']

/**
 * A stroke with a rim, for open shapes that `solid` would fill. The dark line is 5 wider and comes
 * first, so 2.5 of it shows on each side: 9 under 4 by default. Where strokes of one shape cross,
 * no rim lies between them, since all the dark is painted before the colour.
 */
const stick = (shape: string, colour: string, width = 4) =>
  line(shape, INK, width + 5) + line(shape, colour, width)

/**
 * A head around (0, 0), to be placed with `at`. The ears come first so that the head covers their
 * lower ends. It is 36 wide without its rim: at x = 24 it reaches from 6 to 42.
 */
const cub = (colour: string) =>
  solid('M-15-4L-17-21L-4-13ZM15-4L17-21L4-13Z', colour) +
  solid(oval(0, 0, 18, 15), colour) +
  flat(oval(-7, -1, 2.6, 3.6) + oval(7, -1, 2.6, 3.6), INK) +
  line('M-3 6Q0 9 3 6', INK, 2)

/** What stands for a function of the game, in a 64 x 64 picture and in any colour. */
export const SIGNS: Record<string, (colour: string) => string> = {
  assist: (c) =>
    at(24, 27, cub(c)) +
    at(37, 42, cub('#FF9F55')) +
    solid('M48 5H55V11H61V18H55V24H48V18H42V11H48Z', '#7CC95A', 4),
  formation: (c) =>
    solid(box(5, 9, 54, 46, 9), CREAM) +
    solid([16, 32, 48].map((x) => circle(x, 22, 6)).join(''), '#F05B50', 4) +
    solid([16, 32, 48].map((x) => circle(x, 42, 6)).join(''), c, 4),
  paw: (c) =>
    solid('M32 30Q42 30 49 45Q52 58 40 57Q32 54 24 57Q12 58 15 45Q22 30 32 30Z', c) +
    solid(oval(10, 30, 6, 8) + oval(24, 15, 6.5, 9) + oval(40, 15, 6.5, 9) + oval(54, 30, 6, 8), c) +
    glint('M22 44Q25 37 30 35'),
  signpost: (c) =>
    solid(box(28, 5, 8, 55, 3), WOOD) +
    solid('M12 11H48L58 20L48 29H12Z', c) +
    solid('M52 33H16L7 41L16 49H52Z', CREAM) +
    line('M19 20H44M21 41H45', INK, 3, 0.45),
  // Drawn around (0, 0) so that the whole can be tilted at once. The star reaches from -20 to
  // about -2 and so stays in the glass half, above the seam at 0.
  capsule: (c) =>
    at(
      32,
      32,
      solid(circle(0, 0, 25), GLASS) +
        flat(star(0, -10, 10), GOLD) +
        solid('M-25 0H25A25 25 0 0 1-25 0Z', c) +
        glint('M-19-7Q-16-16-9-19'),
      1,
      -18,
    ),
  calendar: (c) =>
    solid(box(8, 11, 48, 47, 7), CREAM) +
    solid('M8 25V18Q8 11 15 11H49Q56 11 56 18V25Z', c, 4) +
    stick('M21 6V14M43 6V14', STEEL, 3) +
    stick('M22 41L29 49L43 34', c),
  // The side steps are one shape and share one run of shading from 40 to 58, so the lower one
  // starts further down in it. The middle step overlaps both by 2 and has to come after them.
  podium: (c) =>
    solid(box(4, 40, 20, 18, 3) + box(40, 45, 20, 13, 3), c) +
    solid(box(22, 31, 20, 27, 3), mix(c, '#FFFFFF', 0.25)) +
    solid(star(32, 16, 13), GOLD, 4),
  // A wedge spans an eighth of the circle, from straight up to (17, -17), about 24 from the
  // middle. Four quarter turns leave gaps of the same size, which makes eight fields in turn. The
  // pointer comes last, as its tip at y = 17 reaches into the disc, which begins at 9.
  wheel: (c) =>
    solid(circle(32, 34, 25), CREAM) +
    [0, 90, 180, 270].map((turn) => at(32, 34, flat('M0 0V-24A24 24 0 0 1 17-17Z', c), 1, turn)).join('') +
    solid(circle(32, 34, 6), GOLD, 4) +
    solid('M25 3H39L32 17Z', GOLD, 4),
  target: (c) =>
    solid(circle(30, 35, 24), c) +
    flat(circle(30, 35, 16), CREAM) +
    flat(circle(30, 35, 8), c) +
    stick('M31 34L52 13', WOOD, 3) +
    solid('M47 9L53 4L54 11L61 12L56 18L48 17Z', GOLD, 4),
  // The two side ovals are one shape, so no rim shows where they overlap. The middle oval has the
  // same colour, and its own thinner rim draws the ribs.
  pumpkin: (c) =>
    stick('M32 18Q31 9 38 7', '#5BB04E') +
    solid(oval(20, 38, 15, 19) + oval(44, 38, 15, 19), c) +
    solid(oval(32, 38, 12, 20), c, 3) +
    glint('M11 34Q12 27 17 24'),
  piggy: (c) =>
    solid(circle(30, 12, 8), GOLD, 4) +
    solid(box(15, 46, 9, 13, 3) + box(37, 46, 9, 13, 3), c) +
    solid('M38 24L47 13L50 29Z', c) +
    solid(oval(30, 37, 24, 18), c) +
    solid(box(50, 32, 10, 12, 4), mix(c, '#FFFFFF', 0.4), 4) +
    flat(circle(44, 33, 2.6), INK) +
    line('M24 25H35', INK, 3),
  cat: (c) =>
    solid(oval(29, 47, 17, 13), CREAM) +
    solid(box(47, 16, 12, 28, 6), CREAM) +
    at(28, 26, cub(CREAM)) +
    solid(circle(29, 49, 7), c, 3),
  bicycle: (c) =>
    stick(circle(15, 43, 11) + circle(49, 43, 11), STEEL, 2.5) +
    stick('M15 43L25 26H43L31 43ZM49 43L41 15H48M25 26L23 19', c, 3.5) +
    solid(box(16, 15, 14, 5, 2), WOOD, 4),
  cave: (c) =>
    solid('M4 56L10 28L24 10L42 12L55 30L60 56Z', c) +
    flat('M19 56Q19 29 32 29T45 56Z', INK) +
    flat(circle(28, 44, 2.4) + circle(36, 44, 2.4), GOLD) +
    glint('M15 29L25 16'),
  // The cap covers the foot of the fuse at (41, 17) and the spark its other end, so both come
  // after it.
  bomb: (c) =>
    line('M41 17Q46 6 54 10', INK, 4) +
    solid(star(55, 10, 8, 6), '#FFC63F', 2.5) +
    solid(box(33, 13, 13, 11, 3), '#B9C6DA', 4) +
    solid(circle(29, 38, 22), c) +
    flat(star(29, 39, 12, 8, 0.55), '#FFF6D0') +
    glint('M13 31Q16 22 24 20'),
  spikes: (c) =>
    solid(oval(32, 46, 29, 14), '#5A4468') +
    solid('M9 48L17 22L25 48ZM39 48L47 22L55 48Z', c, 4) +
    solid('M23 54L32 14L41 54Z', c, 4),
  bog: (c) =>
    solid('M4 42Q4 28 22 28Q34 22 46 28Q61 30 60 43Q58 57 33 56Q5 58 4 42Z', c) +
    solid(circle(22, 37, 7) + circle(42, 43, 5) + circle(40, 16, 6), '#E2C4FF', 3),
  boulder: (c) =>
    solid('M4 48L9 24L24 7L45 10L58 28L60 50L48 59H15Z', c) +
    flat('M9 24L24 7L45 10L36 27Z', '#FFFFFF', 0.35) +
    line('M36 27L31 38L38 46L34 57M36 27L56 30', INK, 2.5, 0.5),
  // The bar's ends lie 29 from the middle, and with the rim still less than 32, so it fits the
  // picture at any tilt.
  dumbbell: (c) =>
    at(
      32,
      32,
      solid(box(-29, -4, 58, 8, 3), STEEL) + solid(box(-24, -16, 13, 32, 5) + box(11, -16, 13, 32, 5), c),
      1,
      -28,
    ),
  // Only the tag and its hole are tilted; the percent sign is placed in the picture's own
  // coordinates. Its circles go through `line`, which leaves them as rings.
  tag: (c) =>
    at(32, 32, solid('M-28 0L-13-17H25V17H-13Z', c) + flat(circle(-16, 0, 3.5), INK), 1, -30) +
    line('M42 17L32 42', '#FFFFFF', 3.5) +
    line(circle(29, 26, 3.5) + circle(45, 33, 3.5), '#FFFFFF', 3),
  // The second arrow is the first turned by 180 degrees around (32, 32): (8, 15) becomes (56, 49).
  // Change both together.
  swap: (c) => solid('M8 15H38V6L57 20L38 34V25H8Z', c) + solid('M56 39H26V30L7 44L26 58V49H56Z', GOLD),
  pot: (c) =>
    solid(box(2, 28, 60, 9, 4), STEEL, 4) +
    solid('M9 27H55V45Q55 58 42 58H22Q9 58 9 45Z', c) +
    solid('M8 27Q8 15 32 15T56 27Z', mix(c, '#FFFFFF', 0.35)) +
    solid(circle(32, 14, 4.5), GOLD, 4) +
    glint('M16 34V44'),
  // The handle comes first, as the pot hides its open ends. The petals are one circle 6 above the
  // flower's middle, turned in steps of 72 degrees; the golden circle then covers where they meet.
  teapot: (c) =>
    line('M46 30Q61 24 60 36Q59 46 45 46', INK, 10) +
    line('M46 30Q61 24 60 36Q59 46 45 46', c, 5) +
    solid('M18 38L3 24L9 20L24 28Z', c) +
    solid(oval(30, 40, 20, 17), c) +
    solid('M17 27Q20 17 30 17T43 27Q30 32 17 27Z', mix(c, '#FFFFFF', 0.35), 4) +
    solid(circle(30, 14, 4.5), GOLD, 4) +
    [0, 72, 144, 216, 288].map((turn) => at(31, 43, flat(circle(0, -6, 4), CREAM), 1, turn)).join('') +
    flat(circle(31, 43, 3.5), GOLD),
  basket: (c) =>
    stick('M13 31Q13 5 32 5T51 31', WOOD, 5) +
    solid(circle(20, 27, 9) + circle(43, 27, 9), '#F05B50', 4) +
    solid(circle(32, 24, 10), '#7CC95A', 4) +
    solid('M5 30H59L53 57H11Z', c) +
    line('M11 40H53M13 49H51M21 33L24 55M32 33V55M43 33L40 55', INK, 2.5, 0.35),
  // The goods reach down to 21 and 22, behind the basket's upper edge at 19, so they must be drawn
  // before it.
  cart: (c) =>
    stick('M3 9H12L21 46H53', STEEL, 4) +
    solid(box(24, 6, 15, 15, 2) + box(38, 10, 13, 12, 2), GOLD, 4) +
    solid('M14 19H60L53 40H19Z', c) +
    line('M26 23L28 36M37 23V36M48 23L46 36', INK, 3, 0.4) +
    solid(circle(25, 54, 6) + circle(48, 54, 6), CREAM, 4),
  blessing: (c) =>
    solid('M19 20Q5 34 8 47Q11 59 32 59T56 47Q59 34 45 20Z', c) +
    solid('M16 5L25 10L32 4L39 10L48 5L43 19H21Z', c) +
    stick('M20 20Q32 25 44 20', GOLD, 4) +
    solid(star(32, 41, 12), GOLD, 4),
  bonus: (c) =>
    solid('M15 8H41L53 22L28 52L3 22Z', c) +
    flat('M15 8H41L37 22H19Z', '#FFFFFF', 0.5) +
    flat('M3 22H19L28 52Z', '#FFFFFF', 0.25) +
    solid('M42 34H52V42H60V52H52V60H42V52H34V42H42Z', '#7CC95A', 4),
  trophy: (c) =>
    line('M16 12H6Q5 29 21 31M48 12H58Q59 29 43 31', INK, 9) +
    line('M16 12H6Q5 29 21 31M48 12H58Q59 29 43 31', GOLD, 4.5) +
    solid('M14 5H50Q50 35 36 39V47H28V39Q14 35 14 5Z', GOLD) +
    solid(box(17, 46, 30, 12, 3), c, 4) +
    flat(star(32, 19, 9), '#FFF6D0'),
  // One branch, its x counted from the middle of the picture, is drawn for both sides. `at` writes
  // the scale as it stands, so the text `-1 1` mirrors the branch, turned leaves included: the
  // leaf at -26 lies at 6 on one side and at 58 on the other. The gem comes last, over the leaves.
  laurel: (c) =>
    [-1, 1]
      .map((side) =>
        at(
          32,
          0,
          [
            [-11, 55, 70],
            [-22, 46, 40],
            [-26, 33, 12],
            [-24, 20, -12],
            [-16, 9, -34],
          ]
            .map(([x, y, turn]) => at(x!, y!, solid(oval(0, 0, 5, 8.5), '#7CC95A', 4), 1, turn))
            .join(''),
          `${side} 1`,
        ),
      )
      .join('') +
    solid('M25 20H39L46 29L32 46L18 29Z', c, 4) +
    flat('M25 20H39L37 29H27Z', '#FFFFFF', 0.5),
  globe: (c) =>
    solid(circle(32, 31, 25), '#57ADF3') +
    flat(
      'M14 17Q26 10 32 17Q32 26 22 28Q19 36 11 34Q8 26 14 17ZM39 27Q52 24 55 33Q52 46 41 50Q33 42 39 27Z',
      '#7CC95A',
    ) +
    solid(star(32, 32, 14), c, 4) +
    glint('M12 24Q15 14 24 10'),
  // The mast runs down to 44 and the hull begins at 40, so the hull has to follow to hide its
  // foot.
  galleon: (c) =>
    stick('M32 4V44', WOOD, 4) +
    solid('M34 7Q56 15 52 36H34Z', CREAM) +
    solid('M30 12Q12 18 12 36H30Z', c) +
    solid('M4 40H60Q57 58 44 58H20Q7 58 4 40Z', WOOD) +
    solid(circle(21, 49, 4) + circle(32, 49, 4) + circle(43, 49, 4), GOLD, 3),
  tent: (c) => solid('M32 8L60 56H4Z', c) + flat('M32 28L43 56H21Z', INK) + solid('M32 10V2L45 6Z', GOLD, 3),
}
