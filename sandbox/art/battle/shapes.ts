/*
 * Builds the pictures that battle animations show, each as SVG markup around (0, 0) and about 100
 * units wide, which `shape` pairs with a pixel count and a lift. In the paths y grows downward,
 * and markup added later is painted over what came before, so the order of the additions matters.
 * The constants are built once on import and shared, and shots.ts tells one of them by object
 * identity. TOKENS then gives each element number a colour and a small shape.
 */
import { INK } from '../colours'
import { icon } from '../icons'
import { around, at, box, circle, flat, glint, glow, inset, line, oval, shaded, solid, star } from '../svg'
import type { Shape } from './reel'

/**
 * The lift for pictures that rise from a foot, with outlines that end between y 42 and 50. The
 * trail passes -46 instead, because it hangs from its top.
 */
const STANDS = 46
const WHITE = '#FFFFFF'
export const shape = (markup: string, pixels = 96, lift = 0): Shape => ({ markup, pixels, lift })
/**
 * The rim goes down first and the fill covers its inner half, so a width of 6 leaves 3 units
 * showing outside the outline. Larger pictures can pass a thinner rim for an even look: 6 at 96
 * pixels and 3 at 208 both come to about 6 pixels if 100 units fill the picture.
 */
const rimmed = (outline: string, rim: string, colours: readonly string[], width = 6) =>
  line(outline, rim, width) + shaded(outline, colours)
export const thing = (name: string, pixels = 112) =>
  shape(inset(-50, -50, 100, 100, '0 0 64 64', icon(name)), pixels)

// White, to be coloured

export const GLOW = shape(glow(0, 0, 50, [WHITE, `${WHITE}/0.55`, `${WHITE}/0`]), 48)
/**
 * Radius 45 plus half the stroke of 6 reaches 48, which stays inside the 50 units on each side.
 */
export const RING = shape(line(circle(0, 0, 45), WHITE, 6), 128)
export const WIDE_RING = shape(line(circle(0, 0, 47), WHITE, 1.8), 288)
export const VEIL = shape(flat(box(-50, -50, 100, 100), WHITE), 32)
export const STREAK = shape(flat('M-50 0Q0-40 50 0Q0 40-50 0Z', WHITE), 64)
/**
 * A ray spans about 15 degrees and the next starts 30 degrees on, so rays and gaps are equally
 * wide. The outer corners lie 49.9 from the middle, just inside the edge.
 */
export const RAYS = shape(around(12, flat('M0 0L-6.5-49.5H6.5Z', WHITE)), 320)
export const TWINKLE = shape(flat('M0-48Q6-6 48 0Q6 6 0 48Q-6 6-48 0Q-6-6 0-48Z', WHITE), 80)
/**
 * The top is 0.6 as wide as the foot, and a shallow half ellipse closes the foot. A half of 46
 * gives 27.6 each side at the top and 46 at y 42, then sags 46 / 7 = 6.6 to y 48.6.
 */
const shaft = (half: number, colour: string) =>
  shaded(`M${-half * 0.6} -50H${half * 0.6}L${half} 42A${half} ${half / 7} 0 0 1 ${-half} 42Z`, [
    `${colour}/0`,
    `${colour}/0.35`,
    `${colour}/0.5`,
  ])
export const BEAM = shape(shaft(46, '#FFD25A') + shaft(30, '#FFF3B0') + shaft(14, WHITE), 96, STANDS)
export const SIGIL = shape(
  line(circle(0, 0, 46), WHITE, 4.5) +
    line(circle(0, 0, 36), WHITE, 1.5) +
    around(8, flat('M0-35L5-26L0-20L-5-26Z', WHITE)),
  160,
)

// The elements

const TONGUE = 'M2-45Q36-10 30 17Q25 45 0 45T-30 17Q-33-5-16-19Q-13-5-5-8Q-11-27 2-45Z'
/**
 * The heart is the same outline at 0.52, moved down by 18. Its foot lands at 45 * 0.52 + 18 =
 * 41.4, so it stays above the outer foot at 45.
 */
const flame = (rim: string, colours: string[], heart: string) =>
  rimmed(TONGUE, rim, colours) + at(0, 18, flat(TONGUE, heart), 0.52)
const FIRE = flame('#9A2A22', ['#FFC63F', '#FF8A35', '#F2452F'], '#FFF3B0')
export const FLAME = shape(FIRE, 128)
export const BLAZE = shape(FIRE, 160, STANDS)
export const WISP = shape(flame(INK, ['#E2C4FF', '#8A4FD6', '#4B2A8C'], '#2B1B45'))

export const DROP = shape(
  rimmed('M0-45Q30-4 30 15A30 30 0 0 1-30 15Q-30-4 0-45Z', '#173C7A', ['#C9F3FF', '#57BDF8', '#2F7CD9']) +
    glint('M-17 10Q-18 24-8 30', 6),
)
export const SPLASH = shape(
  rimmed(
    'M-22 44Q-26 10-45-8Q-30-12-20 6Q-20-18-27-34Q-10-28-6-4Q-4-30 4-44Q14-26 11-2Q18-24 32-28Q25-12 24 8Q33-6 45-4Q26 14 22 44Q0 49-22 44Z',
    '#173C7A',
    ['#FFFFFF', '#8FDCFF', '#3E97EA'],
    3.5,
  ) + glint('M-10 36Q-11 22-15 14M8 36Q9 22 13 12', 3),
  176,
  STANDS,
)
const CREST = 'M-44 38Q-30 26-24-4Q-16-42 16-42Q42-40 43-16Q30-26 20-16Q8 0 20 20Q30 34 44 38Q0 50-44 38Z'
/**
 * The foam is one path of circles, eight along the foot and seven up over the crest. Along the
 * foot the radii alternate between 7 and 5.5 and the row sags in the middle: x -41 gives y 37.9, x
 * 4 gives 41.6.
 */
export const WAVE = shape(
  rimmed(CREST, '#173C7A', ['#8FE3FF', '#3E9BEE', '#2F6FD0'], 2.5) +
    line('M-26 38Q-14 20-11-4Q-6-24 8-27M-6 40Q-4 20-1 4', '#C9F3FF', 2.5, 0.8) +
    flat(
      [
        ...[-41, -31, -20, -8, 4, 16, 28, 40].map((x, i) => [x, 42 - Math.abs(x) / 10, 7 - (i % 2) * 1.5]),
        [-12, -29, 6],
        [-2, -37, 7],
        [10, -41, 7],
        [22, -39, 7],
        [33, -33, 7],
        [40, -23, 6],
        [42, -14, 4],
      ]
        .map(([x, y, r]) => circle(x!, y!, r!))
        .join(''),
      WHITE,
    ),
  288,
  STANDS,
)

const BLADE = 'M0-46Q36-14 24 16Q16 34 0 40Q-16 34-24 16Q-36-14 0-46Z'
const leaf =
  rimmed(BLADE, '#1D5418', ['#D2F5A4', '#7CCB4E', '#3F9A45']) +
  line('M0-26V46M0 0L13-12M0 16L-14 4', '#1D5418', 3.5, 0.8)
export const LEAF = shape(leaf)
export const VINE = shape(
  at(-14, 10, leaf, 0.24, -65) +
    at(17, -8, leaf, 0.22, 60) +
    rimmed(
      'M-10 47Q8 24-3 4Q-13-20 8-46Q-1-20 8 0Q19 24 9 47Z',
      '#1D5418',
      ['#B4E88C', '#4FA548', '#2F7A40'],
      3,
    ) +
    rimmed('M11 22L22 20L12 31ZM-5-14L-15-22L-4-23Z', '#1D5418', ['#FFE9C2', '#F5A3C7'], 2.5),
  208,
  STANDS,
)
export const BLOSSOM = shape(
  around(5, rimmed(oval(0, -24, 17, 21), '#A83A6E', ['#FFE0EC', '#F58AB8'], 5)) +
    solid(circle(0, 0, 12), '#FFC63F', 4),
  80,
)

export const ZAP = shape(
  rimmed('M14-45L-27 7H-3L-13 45L28-11H4Z', '#84430F', ['#FFFBD0', '#FFDD3C', '#FFAE1F']),
)
const FORK = 'M6-49L-14-24L12-16L-12 10L10 16L-2 47'
/**
 * The side branches start on corners of the fork and are drawn first, so its thick strokes hide
 * the joins. Strokes of 8, 6 and 2.6 on one path leave 1 unit of violet and 1.7 of yellow on each
 * side of the white.
 */
export const LIGHTNING = shape(
  line('M12-16L24-8L21 0L30 8M-12 10L-24 15L-22 22L-31 29', '#FFD23C', 2.2) +
    line(FORK, '#6A4FAB', 8) +
    line(FORK, '#FFD23C', 6) +
    line(FORK, WHITE, 2.6),
  208,
  STANDS,
)

export const ROCK = shape(
  rimmed('M-40-8L-20-38L18-42L42-12L34 28L-2 43L-34 26Z', '#4A2D28', ['#C79A68', '#8C6247']) +
    flat('M-20-38L18-42L42-12L8-4L-18-10Z', '#E8CB9C') +
    line('M8-4L4 20L-2 43M8-4L-18-10L-40-8', '#4A2D28', 3, 0.5),
  128,
)
export const CRAG = shape(
  rimmed('M-40 46L-32 6L-20 16L-2-46L18 2L28-10L41 46Z', '#4A2D28', ['#E8CB9C', '#B58A5E', '#8C6247'], 3.5) +
    flat('M-2-46L18 2L12 46H-4L2 4ZM28-10L41 46H27Z', '#4A2D28', 0.3),
  176,
  STANDS,
)

const AIR = ['#FFFFFF', '#B5F5E4', '#4DC3AE']
export const CRESCENT = shape(rimmed('M-46 20Q-36-30 0-30T46 20Q28-8 0-8T-46 20Z', '#1F6F6A', AIR, 4), 144)
const CURL = 'M2 2Q12 0 10-10Q6-22-8-18Q-24-12-20 6Q-14 28 10 26Q36 20 36-8Q34-30 16-39'
export const GUST = shape(line(CURL, '#1F6F6A', 14) + line(CURL, '#9FF0DC', 9) + line(CURL, WHITE, 3))
export const WHIRL = shape(
  around(2, rimmed('M-46 6Q-46-46 6-46Q30-44 42-22Q24-34 2-32Q-34-28-46 6Z', '#1F6F6A', AIR, 2.5)),
  176,
)

export const STARLET = shape(rimmed(star(0, 0, 45, 4, 0.32), '#BC7A1F', ['#FFFFFF', '#FFF3B0', '#FFD25A'], 5))
export const SUN = shape(
  rimmed(star(0, 0, 47, 12, 0.66), '#BC7A1F', ['#FFF3B0', '#FFC63F'], 2.5) +
    rimmed(circle(0, 0, 27), '#F5B02E', [WHITE, '#FFF3B0'], 3),
  176,
)

export const MOON = shape(
  rimmed('M14-41A43 43 0 1 0 41 15A33 33 0 0 1 14-41Z', INK, ['#E2C4FF', '#9A6BE8', '#5A38A8']),
)
export const ORB = shape(
  glow(0, 0, 50, ['#FF9AD5', '#FF9AD5', '#C06BF0/0.9', '#7A3FC4/0']) +
    rimmed(circle(0, 0, 32), '#F3DDFF', ['#4B2A8C', '#1B1033'], 3) +
    line('M-22-8A24 24 0 0 1 2-24', '#C9A4FF', 3),
  144,
)
export const FANGS = shape(
  rimmed(
    'M-45 8Q0-44 45 8L35 28L26 2L14 16L7-2L0 12L-7-2L-14 16L-26 2L-35 28Z',
    INK,
    ['#5A38A8', '#C9A4FF', WHITE],
    4.5,
  ),
  160,
)

// All the others

export const STAR = shape(rimmed(star(0, 3, 45, 5, 0.5), '#84430F', ['#FFFBE0', '#FFD25A', '#F5A02E']), 80)
/**
 * The four circles must stay one path: `rimmed` then strokes them all before it fills them all,
 * and the rim survives only around the joined silhouette. Rimmed one by one, they would show lines
 * where they overlap.
 */
const BILLOWS = circle(-22, 8, 23) + circle(22, 8, 23) + circle(0, -12, 29) + circle(0, 16, 22)
export const PUFF = shape(rimmed(BILLOWS, '#8C7AAE', [WHITE, WHITE, '#DDD2F0'], 4), 112)

/** It hangs from the head of a shot, and tapers. */
export const trail = (colour: string) =>
  shape(
    shaded('M-34-42Q0-56 34-42Q14 4 30 49Q-26 6-34-42Z', [colour, colour, `${colour}/0.2`]) +
      shaded('M-16-44H16Q2-4 12 30Q-14-4-16-44Z', [WHITE, WHITE, `${WHITE}/0.3`]),
    112,
    -46,
  )
export const arrow = (colour: string) => shape(solid('M0-42L38 2H16V42H-16V2H-38Z', colour, 11), 64)

/** By the element's number: its colour, and the small thing that stands for it. The first is for skills without one. */
export const TOKENS: readonly { colour: string; token: Shape }[] = [
  { colour: '#FFE27A', token: STAR },
  { colour: '#FF6A2C', token: FLAME },
  { colour: '#3E9BEE', token: DROP },
  { colour: '#5FBF45', token: LEAF },
  { colour: '#FFC21F', token: ZAP },
  { colour: '#A9764A', token: ROCK },
  { colour: '#3FC3AC', token: GUST },
  { colour: '#FFD75E', token: STARLET },
  { colour: '#7A3FC4', token: MOON },
]
