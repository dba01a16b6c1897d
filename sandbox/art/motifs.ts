/*
 * Turns a motif's name and a colour into SVG markup for one small picture. Each function joins
 * layers with +, and as SVG paints in the order of the text, the first term lies at the back and
 * the last on top. Shapes are path data, written out or made by helpers, and several can be joined
 * into one path and filled together. Parts that should look the same whatever colour is asked for
 * take a fixed one instead of c. The functions share only constants, so they can be called in any
 * order.
 */
import { INK, mix } from './colours'
import { at, box, circle, flat, glint, line, oval, solid, star } from './svg'

/**
 * Names and values are matched by position, so a colour added in one list needs its partner at the
 * same place in the other.
 */
const [GOLD, STEEL, WOOD, CREAM, GLASS] = ['#FFC63F', '#B9C6DA', '#B5713F', '#FFEBC8', '#DDF1FA']

/**
 * Spans x 24 to 41 and y 20 to 46, which keeps it inside the battery's body of x 14 to 50 and y 18
 * to 58.
 */
const bolt = 'M36 20L24 35H31L28 46L41 30H34Z'

/** Small things in a 64 x 64 picture, each in any colour. Their names can stand in the tables of the game. */
export const MOTIFS: Record<string, (colour: string) => string> = {
  // The cork reaches down to 5 + 12 = 17 and the glass begins at 15, so the glass, painted later,
  // hides the cork's end and leaves no gap.
  potion: (c) =>
    solid(box(26, 5, 12, 12, 3), WOOD) +
    solid('M25 15H39V24Q54 28 54 42A22 17 0 0 1 10 42Q10 28 25 24Z', GLASS) +
    flat('M14 40Q23 34 32 39T50 39Q51 55 32 55.5T14 40Z', c) +
    glint('M17 37Q19 30 26 28'),
  // The liquid ends at y = 55 and the glass at 58, which leaves a strip of glass below it. Both
  // bubbles are one path and so share one opacity.
  flask: (c) =>
    solid(box(24, 4, 16, 7, 3), GOLD) +
    solid('M26 10H38V26L53 50Q56 58 47 58H17Q8 58 11 50L26 26Z', GLASS) +
    flat('M22 36H42L50 51Q51 55 47 55H17Q13 55 14 51Z', c) +
    flat(circle(27, 46, 3) + circle(36, 41, 2.2), '#FFFFFF', 0.7),
  tonic: (c) =>
    solid(box(25, 4, 14, 9, 3), WOOD) +
    solid('M24 12H40V19Q48 22 48 31V52Q48 59 41 59H23Q16 59 16 52V31Q16 22 24 19Z', c) +
    solid(box(18, 33, 28, 16, 2), CREAM, 3) +
    flat(star(32, 41, 6), c) +
    glint('M21 30Q21 24 26 23'),
  // The facets are white at 0.25 and 0.5 over the full shape, so they lighten any colour. They
  // meet along the edge from (20, 10) to (23, 25) without overlapping.
  gem: (c) =>
    solid('M20 10H44L58 25L32 57L6 25Z', c) +
    flat('M20 10L23 25L32 57L6 25Z', '#FFFFFF', 0.25) +
    flat('M20 10H44L41 25H23Z', '#FFFFFF', 0.5) +
    glint('M13 23L20 14'),
  // The side crystals come first, one blended with ink and one with white, so that the middle one
  // stands before them and differs from both in any colour.
  crystal: (c) =>
    solid('M10 40L18 28L26 38L23 58H13Z', mix(c, INK, 0.15)) +
    solid('M38 38L47 24L56 37L50 58H40Z', mix(c, '#FFFFFF', 0.15)) +
    solid('M22 24L32 5L43 24L40 58H24Z', c) +
    flat('M22 24L32 5L31 58H24Z', '#FFFFFF', 0.3),
  // Three faces meet at (32, 32): white lightens the top, ink darkens the right, and the left is
  // the bare colour of the first layer.
  prism: (c) =>
    solid('M32 5L56 19V45L32 59L8 45V19Z', c) +
    flat('M32 32L56 19V45L32 59Z', INK, 0.18) +
    flat('M32 5L56 19L32 32L8 19Z', '#FFFFFF', 0.45) +
    glint('M15 22V40'),
  pearl: (c) =>
    solid(circle(32, 32, 25), mix(c, '#FFFFFF', 0.4)) +
    flat(oval(36, 40, 15, 12), c, 0.4) +
    flat(oval(23, 21, 8, 5.5), '#FFFFFF', 0.9),
  lamp: (c) =>
    solid(box(24, 3, 16, 8, 3), GOLD) +
    solid(circle(32, 34, 24), c) +
    flat(circle(32, 36, 13), '#FFF6C9') +
    flat('M32 26Q42 36 38 42Q36 46 32 46T26 42Q22 36 32 26Z', '#FF9A3C') +
    glint('M15 27Q19 18 27 15'),
  book: (c) =>
    solid('M10 12Q10 6 16 6H54V58H16Q10 58 10 52Z', c) +
    flat('M16 50H52V56H17Q13 56 13 53T16 50Z', CREAM) +
    solid(star(34, 27, 11), GOLD, 3) +
    line('M18 9V48', INK, 2.5, 0.35),
  // The paper runs from y = 12 to 52 and the rollers cover 6 to 16 and 48 to 58, so they must come
  // last to hide its cut ends.
  scroll: (c) =>
    solid('M14 12H46V52H14Z', CREAM) +
    line('M21 24H39M21 32H39M21 40H33', '#A8764B', 3) +
    solid(box(8, 6, 44, 10, 5), c) +
    solid(box(8, 48, 44, 10, 5), c),
  // Drawn around (0, 0) so that it tilts about its own middle, then moved to the centre of the
  // picture. The arcs of radius 6 run between y = -6 and 6 with sweep flag 0, which bends them
  // inwards as notches; flag 1 would make them bulge.
  ticket: (c) =>
    at(
      32,
      32,
      solid('M-27-16H27V-6A6 6 0 0 0 27 6V16H-27V6A6 6 0 0 0-27-6Z', c) +
        line('M-13-12V12', '#FFFFFF', 2.5, 0.6) +
        flat(star(6, 0, 10), '#FFF6D0'),
      1,
      -18,
    ),
  // The seal's centre is the point of the flap at (32, 36), so the seal hides the bend of the line
  // and has to move with it.
  letter: (c) =>
    solid(box(6, 14, 52, 38, 5), CREAM) +
    line('M9 18L32 36L55 18', INK, 3.5) +
    solid(circle(32, 36, 8), c, 4),
  // The ribbons end at y = 28, behind a disc whose top is at 40 - 18 = 22.
  medal: (c) =>
    solid('M20 4H30L34 28H24ZM44 4H34L30 28H40Z', c) +
    solid(circle(32, 40, 18), GOLD) +
    flat(circle(32, 40, 12), '#E9961F') +
    flat(star(32, 40, 10), '#FFF0A8'),
  badge: (c) =>
    solid('M32 4L56 13V32Q55 50 32 60Q9 50 8 32V13Z', GOLD) +
    solid('M32 13L48 19V32Q47 45 32 52Q17 45 16 32V19Z', c, 3) +
    flat(star(32, 32, 10), '#FFFFFF', 0.9),
  crown: (c) =>
    solid('M8 20L20 32L32 10L44 32L56 20L51 52H13Z', GOLD) +
    flat(circle(8, 19, 4) + circle(32, 9, 4) + circle(56, 19, 4), c) +
    solid(circle(32, 42, 5) + circle(19, 43, 3.5) + circle(45, 43, 3.5), c, 3),
  // The hole in the head is a disc of ink and not an opening, so nothing behind the picture shows
  // through it.
  key: (c) =>
    at(
      32,
      32,
      solid('M-4-4H24V5H19V12H12V5H6V10H0V5H-4Z', GOLD) +
        solid(`${circle(-14, 0, 13)}`, c) +
        flat(circle(-15, 0, 5), INK),
      1,
      -38,
    ),
  // The bands run from y = 12 to 56 over lid and body alike, and the lock sits across their seam
  // near y = 30; both therefore follow them.
  chest: (c) =>
    solid(box(7, 28, 50, 28, 5), WOOD) +
    solid('M7 30Q7 10 24 10H40Q57 10 57 30Z', c) +
    solid('M15 12H23V56H15ZM41 12H49V56H41Z', GOLD, 3) +
    solid(box(26, 25, 12, 14, 3), GOLD, 4) +
    flat(circle(32, 31, 2.5), INK),
  pouch: (c) =>
    solid('M20 18Q6 34 10 48Q13 58 32 58T54 48Q58 34 44 18Z', c) +
    solid('M18 6L26 11L32 5L38 11L46 6L42 20H22Z', c) +
    line('M21 20Q32 25 43 20', GOLD, 5) +
    solid(circle(32, 40, 9), GOLD, 3),
  // The stack is painted from the bottom up, at y = 46, 38, 30 and then 21, so each coin covers
  // part of the one below. Without join('') the array would put commas into the markup.
  coins: (c) =>
    [46, 38, 30].map((y) => solid(oval(26, y, 20, 9), GOLD, 4)).join('') +
    solid(oval(26, 21, 20, 9), GOLD, 4) +
    flat(oval(26, 21, 12, 5), '#E9961F') +
    solid(circle(46, 44, 13), c, 4) +
    flat(star(46, 44, 8), '#FFFFFF', 0.85),
  ingot: (c) =>
    solid('M16 22H48L58 48H6Z', c) + flat('M16 22H48L44 32H20Z', '#FFFFFF', 0.5) + glint('M14 40L17 34'),
  // The rock comes after the three tall crystals and covers their feet at y = 40 to 42; the two
  // small ones come after the rock and lie on it.
  vein: (c) =>
    solid('M10 40L5 20L13 12L23 22L25 40Z', c, 3) +
    solid('M40 40L42 20L53 13L59 23L54 42Z', c, 3) +
    solid('M23 42L21 14L32 3L43 14L41 42Z', c, 3) +
    glint('M28 16L29 32M10 21L13 31M47 22L46 31', 2) +
    solid('M3 55L7 42L19 36L31 40L45 35L57 41L61 55Q32 63 3 55Z', '#8F84AD', 3) +
    solid('M14 49L18 44L23 49L18 54ZM40 47L45 42L50 47L45 53Z', c, 1.5),
  ore: (c) =>
    solid('M8 42L14 22L30 12L48 18L57 38L48 54H18Z', '#9A8FA8') +
    solid('M20 26L29 20L34 30L25 37Z', c, 3) +
    solid('M38 34L48 32L47 44L37 46Z', c, 3) +
    flat('M14 22L30 12L28 18L18 25Z', '#FFFFFF', 0.4),
  feather: (c) =>
    solid('M54 6Q22 4 14 32Q12 42 15 50Q50 46 54 6Z', c) +
    line('M9 58Q18 40 42 18', CREAM, 4) +
    line('M24 38L36 38M31 30L44 28', INK, 2.5, 0.3),
  herb: (c) =>
    solid('M54 8Q58 48 28 52Q8 52 10 32Q14 8 54 8Z', c) +
    line('M9 57Q20 36 43 20M24 39L23 26M32 31L44 33', mix(c, INK, 0.35), 3.5),
  // One petal above the middle is turned in five steps of 72 degrees, a full circle. It reaches in
  // to 13 - 11 = 2 from the centre, and the disc of radius 7 covers these inner ends.
  flower: (c) =>
    solid('M32 36Q30 48 32 60M32 50Q44 46 50 50Q42 58 32 54Z', '#5BB04E') +
    [0, 72, 144, 216, 288].map((turn) => at(32, 26, solid(oval(0, -13, 8.5, 11), c, 4), 1, turn)).join('') +
    solid(circle(32, 26, 7), GOLD, 3),
  seed: (c) =>
    solid('M32 30Q12 30 10 44T32 58T54 44T32 30Z', WOOD) +
    solid('M32 34Q30 20 14 16Q14 32 32 34ZM32 34Q32 14 50 6Q54 28 32 34Z', c),
  berry: (c) =>
    solid(circle(21, 42, 14), c) +
    solid(circle(43, 40, 14), mix(c, '#FFFFFF', 0.15)) +
    line('M21 28Q28 14 40 8Q42 18 43 26', '#5B8F3A', 4) +
    solid('M38 8Q50 2 58 12Q46 18 38 8Z', '#7CC95A', 4) +
    flat(oval(16, 36, 4, 3) + oval(38, 34, 4, 3), '#FFFFFF', 0.8),
  apple: (c) =>
    solid('M32 20Q44 10 54 22Q60 40 46 56Q38 61 32 57Q26 61 18 56Q4 40 10 22Q20 10 32 20Z', c) +
    line('M32 20Q31 12 35 6', '#7A4A2C', 4) +
    solid('M36 12Q44 2 54 8Q48 18 36 12Z', '#7CC95A', 4) +
    glint('M15 32Q14 26 19 22'),
  mushroom: (c) =>
    solid('M23 34H41L44 52Q44 58 32 58T20 52Z', CREAM) +
    solid('M6 36Q6 10 32 8T58 36Q45 42 32 42T6 36Z', c) +
    flat(circle(22, 24, 5) + circle(40, 20, 6) + circle(48, 32, 3.5) + circle(30, 34, 3), '#FFF6E0'),
  honey: (c) =>
    solid('M14 20H50Q58 38 48 56Q32 61 16 56Q6 38 14 20Z', '#FFB638') +
    solid(box(11, 10, 42, 12, 5), c) +
    flat('M15 24H49V30Q46 38 42 31Q38 28 34 34Q30 42 25 32Q20 28 17 33Z', '#FFE08A') +
    glint('M14 36Q13 44 17 50'),
  cake: (c) =>
    solid('M8 34H56V52Q56 58 50 58H14Q8 58 8 52Z', '#F2C58A') +
    solid('M8 36Q6 22 20 20H44Q58 22 56 36Q52 44 46 37Q40 32 35 40Q29 46 24 38Q17 32 13 40Z', c) +
    solid(circle(32, 14, 7), '#F05B50', 4) +
    glint('M15 28Q18 24 24 24'),
  // The wrapper's ends begin at x = -14 and 14, within the ball's radius of 16, so the ball hides
  // where they start.
  candy: (c) =>
    at(
      32,
      32,
      solid('M-14 0L-29-11V11ZM14 0L29-11V11Z', mix(c, '#FFFFFF', 0.35)) +
        solid(circle(0, 0, 16), c) +
        line('M-8-12Q2-2-6 13M3-15Q14-2 6 14', '#FFFFFF', 4, 0.75),
      1,
      -28,
    ),
  // The tail begins at x = 42 and the body ends at 46; this overlap keeps them joined, with the
  // body in front.
  fish: (c) =>
    solid('M42 32L58 18V46Z', mix(c, INK, 0.12)) +
    solid('M6 32Q20 12 46 32Q20 52 6 32Z', c) +
    flat(circle(17, 29, 3.5), INK) +
    line('M28 25Q33 32 28 39', INK, 2.5, 0.4) +
    glint('M20 22Q27 21 32 24'),
  egg: (c) =>
    solid('M32 5Q52 18 52 38A20 20 0 0 1 12 38Q12 18 32 5Z', CREAM) +
    flat('M14 30L21 36L28 29L35 36L42 29L50 35Q51 42 49 46Q40 51 32 50T15 46Q13 40 14 30Z', c) +
    glint('M20 24Q23 17 28 13'),
  // All five ribs start at (32, 52), and the base, painted over them from y = 50, hides the knot
  // where they meet.
  shell: (c) =>
    solid('M32 56L6 28Q8 8 32 8T58 28Z', c) +
    line('M32 52V12M32 52L18 14M32 52L46 14M32 52L9 26M32 52L55 26', INK, 2.5, 0.35) +
    solid('M22 50H42L38 59H26Z', mix(c, '#FFFFFF', 0.4), 4),
  // The thin white spiral repeats the coloured one but leaves out its last curve, so the light
  // fades before the outer end. A change to the shape has to be made in both.
  fossil: (c) =>
    solid('M10 48L8 24L24 8L48 10L58 30L50 54L26 58Z', '#CBB8A0') +
    line('M34 32Q34 26 29 27Q22 29 24 37Q28 46 38 43Q48 38 45 26Q40 15 27 18Q14 24 16 38', c, 5) +
    line('M34 32Q34 26 29 27Q22 29 24 37Q28 46 38 43Q48 38 45 26Q40 15 27 18', '#FFFFFF', 1.5, 0.6),
  bone: (c) =>
    at(
      32,
      32,
      solid(
        'M-16-6H16Q16-16 24-15T27-3Q33 0 27 4Q30 14 23 15T16 6H-16Q-16 16-24 15T-27 4Q-33 0-27-3Q-30-14-23-15T-16-6Z',
        mix(c, '#FFF6E2', 0.75),
      ),
      1,
      -35,
    ),
  // Drawn upright with its tip at y = -31 and then turned, which keeps the numbers even on both
  // sides. Ink over x = 0 to 5 darkens one half of the blade, and the guard covers the blade's end
  // at y = 10.
  sword: (c) =>
    at(
      32,
      32,
      solid('M-6 10V-22L0-31L6-22V10Z', STEEL) +
        flat('M0-30L5-21V10H0Z', INK, 0.2) +
        solid(box(-15, 9, 30, 7, 3), GOLD, 4) +
        solid(box(-4, 16, 8, 13, 3), c, 4),
      1,
      42,
    ),
  bow: (c) =>
    line('M16 8L16 56', INK, 3) +
    solid('M14 6Q52 14 52 32T14 58L15 51Q42 46 42 32T15 13Z', c) +
    line('M6 32H50', '#7A4A2C', 5) +
    solid('M48 24L61 32L48 40Z', STEEL, 4),
  hammer: (c) =>
    at(
      32,
      32,
      solid(box(-4, -8, 9, 38, 4), WOOD) + solid(box(-18, -26, 36, 20, 5), c) + glint('M-12-20H4'),
      1,
      34,
    ),
  // Halfway along, the head's outer curve is at -8 / 2 - 38 / 2 = -23 and its inner one at -8 / 2
  // - 20 / 2 = -14. The handle's top at -20 lies between them, hidden by the head.
  pick: (c) =>
    at(32, 32, solid(box(-4, -20, 8, 50, 4), WOOD) + solid('M-30-8Q0-38 30-8Q0-20-30-8Z', c), 1, 34),
  // The same stroke twice, ink 9 wide under wood 5 wide, leaves a rim of (9 - 5) / 2 = 2 on either
  // side.
  rod: (c) =>
    line('M12 58L46 8', INK, 9) +
    line('M12 58L46 8', WOOD, 5) +
    line('M46 8Q58 20 52 38', '#FFFFFF', 2.5) +
    solid(circle(52, 44, 7), c, 4) +
    solid(circle(22, 43, 7), STEEL, 4),
  helmet: (c) =>
    solid('M8 40Q8 10 32 10T56 40V48H8Z', c) +
    solid('M26 8H38V40H26Z', GOLD, 4) +
    solid(box(5, 40, 54, 10, 5), mix(c, '#FFFFFF', 0.3)) +
    glint('M14 32Q15 22 22 18'),
  coat: (c) =>
    solid('M20 8L32 14L44 8L60 22L50 34L47 30V58H17V30L14 34L4 22Z', c) +
    line('M32 16V56', INK, 3, 0.5) +
    solid(box(17, 40, 30, 6, 2), GOLD, 3) +
    flat(circle(27, 28, 2) + circle(27, 35, 2), '#FFFFFF', 0.8),
  gloves: (c) =>
    solid('M16 56V34L8 26Q6 18 14 20L20 26V10Q26 4 29 11L30 8Q37 3 39 11L40 12Q48 8 48 17V40L44 56Z', c) +
    solid(box(13, 46, 34, 12, 4), CREAM),
  boots: (c) =>
    solid('M18 8H40V34L54 40Q60 44 58 54H18Z', c) +
    solid(box(14, 50, 46, 8, 3), WOOD, 4) +
    solid(box(15, 6, 28, 10, 4), CREAM, 4) +
    glint('M23 22V36'),
  // The band is stroked and not filled, so that the finger's hole stays open. Ink 13 wide under
  // gold 8 wide leaves a rim of 2.5 inside and outside.
  ring: (c) =>
    `<path d="${circle(32, 40, 17)}" fill="none" stroke="${INK}" stroke-width="13"/>${line(circle(32, 40, 17), GOLD, 8)}` +
    solid('M22 8H42L48 17L32 31L16 17Z', c) +
    flat('M22 8H42L38 17H26Z', '#FFFFFF', 0.5),
  amulet: (c) =>
    line('M10 6Q12 32 32 36Q52 32 54 6', INK, 7) +
    line('M10 6Q12 32 32 36Q52 32 54 6', GOLD, 3.5) +
    solid(circle(32, 44, 14), GOLD) +
    solid(circle(32, 44, 8), c, 3) +
    flat(circle(29, 41, 2.5), '#FFFFFF', 0.9),
  // The clapper's top is at 54 - 6 = 48 and the bell ends at 50, so the bell must come second to
  // make it hang from within.
  bell: (c) =>
    solid(circle(32, 54, 6), WOOD, 4) +
    solid('M32 6Q50 8 50 30Q50 42 57 50H7Q14 42 14 30Q14 8 32 6Z', c) +
    line('M12 43H52', '#FFFFFF', 3, 0.6) +
    glint('M21 28Q21 17 28 13'),
  lantern: (c) =>
    line('M20 12Q32-2 44 12', INK, 4) +
    solid('M15 14H49L44 20H20Z', c) +
    solid('M18 20H46L49 50H15Z', '#FFE79A') +
    flat('M32 26Q42 37 37 43Q35 46 32 46T27 43Q22 37 32 26Z', '#FF9A3C') +
    solid(box(12, 49, 40, 9, 4), c),
  candle: (c) =>
    solid('M32 4Q42 16 37 22Q32 26 27 22Q22 16 32 4Z', '#FFB638', 4) +
    solid(box(22, 26, 20, 26, 4), c) +
    solid('M8 50H56Q54 60 32 60T8 50Z', GOLD) +
    flat('M22 30Q28 40 30 30Q34 36 42 30V26H22Z', '#FFFFFF', 0.6),
  // Both halves of the needle are drawn from y = 0, so one turn swings them together about the
  // dial's centre. The dot covers their seam.
  compass: (c) =>
    solid(circle(32, 33, 26), GOLD) +
    solid(circle(32, 33, 19), CREAM, 3) +
    at(32, 33, flat('M-5 0L0-16L5 0Z', c) + flat('M-5 0L0 16L5 0Z', '#7A7090'), 1, 32) +
    flat(circle(32, 33, 3), INK),
  hourglass: (c) =>
    solid('M16 10H48Q48 24 36 32Q48 40 48 54H16Q16 40 28 32Q16 24 16 10Z', GLASS) +
    flat('M21 20H43Q40 27 32 32Q24 27 21 20ZM20 53Q22 44 32 41T44 53Z', c) +
    solid(box(10, 4, 44, 9, 4), WOOD) +
    solid(box(10, 51, 44, 9, 4), WOOD),
  clock: (c) =>
    solid(circle(14, 14, 8) + circle(50, 14, 8), GOLD) +
    solid(circle(32, 35, 24), c) +
    solid(circle(32, 35, 17), CREAM, 3) +
    line('M32 25V35L40 39', INK, 4),
  // The pips are ovals of different proportions to suit the slant of each face: 5 by 3 on the top,
  // taller than wide on the sides.
  dice: (c) =>
    solid('M32 5L56 18V45L32 59L8 45V18Z', c) +
    flat('M32 5L56 18L32 32L8 18Z', '#FFFFFF', 0.45) +
    flat('M32 32L56 18V45L32 59Z', INK, 0.15) +
    flat(
      oval(32, 18, 5, 3) + oval(20, 40, 3, 4) + oval(40, 44, 2.5, 3.5) + oval(48, 32, 2.5, 3.5),
      '#FFFFFF',
    ),
  cards: (c) =>
    at(24, 34, solid(box(-14, -22, 28, 42, 4), CREAM), 1, -14) +
    at(38, 34, solid(box(-14, -22, 28, 42, 4), c) + flat(star(0, -1, 9), '#FFF6D0'), 1, 12),
  flag: (c) =>
    solid(box(12, 5, 6, 55, 3), WOOD, 4) +
    solid('M18 9Q30 3 40 10T58 10V36Q48 42 38 36T18 36Z', c) +
    flat(star(37, 23, 8), '#FFF6D0'),
  horn: (c) =>
    solid('M8 20Q8 50 36 52L56 58V36L40 40Q22 40 20 16Z', c) +
    solid(oval(56, 47, 5, 13), GOLD, 4) +
    solid(box(6, 12, 17, 8, 4), GOLD, 4),
  kite: (c) =>
    solid('M34 4L54 26L34 46L14 26Z', c) +
    flat('M34 4L54 26H34Z', '#FFFFFF', 0.4) +
    line('M34 46Q24 50 30 55T22 61', INK, 3.5) +
    flat('M28 50L20 47V54ZM28 50L35 46V54Z', GOLD),
  // Here star is the imported shape helper: a key of the table makes no variable, so this does not
  // call itself.
  star: (c) => solid(star(32, 35, 29, 5, 0.5), c) + glint('M20 28L28 27L31 19'),
  // The outer arc has radius 26 and takes the long way round; the inner one, of radius 22, comes
  // back with the opposite sweep, which leaves a crescent.
  moon: (c) =>
    solid('M44 8A26 26 0 1 0 56 44A22 22 0 0 1 44 8Z', c) +
    flat(star(49, 21, 8, 4, 0.3), '#FFFFFF') +
    glint('M16 30Q18 20 26 15'),
  flame: (c) =>
    solid('M34 4Q38 18 49 26T52 46Q48 60 32 60T12 46Q12 32 22 22Q24 32 29 32Q26 16 34 4Z', c) +
    flat('M33 32Q44 42 40 49T32 55T23 47Q24 41 33 32Z', '#FFE79A'),
  drop: (c) => solid('M32 5Q54 30 52 42A20 18 0 0 1 12 42Q10 30 32 5Z', c) + glint('M19 40Q19 32 26 23', 3.5),
  // The signs are stroked twice along the same path, wide in the colour and thin in white, so both
  // strings must stay alike.
  rune: (c) =>
    solid('M14 14Q32 2 50 14L56 48Q34 64 8 48Z', '#A79DB8') +
    line('M32 16V48M32 24L44 18M32 34L20 28M32 42L42 36', c, 5) +
    line('M32 16V48M32 24L44 18M32 34L20 28M32 42L42 36', '#FFFFFF', 1.5, 0.7),
  battery: (c) =>
    solid('M14 18H50V54Q50 58 46 58H18Q14 58 14 54Z', c) +
    solid(box(23, 7, 18, 11, 3), GOLD) +
    flat(bolt, '#FFF6D0'),
  shard: (c) =>
    solid('M10 10L34 6L56 26L50 54L26 58L6 36Z', mix(c, '#FFFFFF', 0.25)) +
    flat('M34 6L30 30L6 36M30 30L50 54L56 26Z', '#FFFFFF', 0.35) +
    line('M34 6L30 30L6 36M30 30L50 54', INK, 2, 0.3),
  // Ears come before the head, which hides their lower parts; the face follows, with eyes and nose
  // in one path of ink.
  plush: (c) =>
    solid(circle(17, 17, 9) + circle(47, 17, 9), c) +
    solid(circle(32, 34, 23), c) +
    flat(oval(32, 42, 11, 8), CREAM) +
    flat(circle(23, 31, 3) + circle(41, 31, 3) + oval(32, 39, 3.5, 2.5), INK) +
    glint('M14 27Q17 20 24 17'),
  music: (c) =>
    solid('M24 14L52 7V40H45V22L31 25V48H24Z', c) +
    solid(oval(23, 49, 10, 8), c) +
    solid(oval(44, 42, 10, 8), c),
  balloon: (c) =>
    line('M32 46Q26 52 33 56T31 62', INK, 3) +
    solid(oval(32, 25, 19, 22), c) +
    solid('M28 46H36L38 52H26Z', c, 4) +
    glint('M19 22Q21 13 28 9'),
  sack: (c) =>
    solid('M14 24Q6 44 14 56H50Q58 44 50 24Q40 16 32 20T14 24Z', c) +
    line('M24 30V48M32 28V50M40 30V48', INK, 3, 0.25) +
    solid('M14 26Q10 12 22 14Q32 6 42 14Q54 12 50 26Q32 34 14 26Z', CREAM),
}
