/*
 * Paints everything around a round plate with eight stones: each stone in its states, a map for
 * each, the fixed pictures of hall and scroll, and two short animations. One path pattern has five
 * captures, and whichever is filled decides the branch. Stones and maps are numbered 0 to 7 and
 * read the same table, so its order ties a stone to its map. Most pictures are drawn around their
 * middle at 0, 0.
 */
import { TURN } from '../battle/moves'
import { fleck, loop, once, type Reel, reelFile } from '../battle/reel'
import { shape, TWINKLE } from '../battle/shapes'
import { INK, mix } from '../colours'
import { Dice } from '../dice'
import { icon } from '../icons'
import type { Drawing, Painter } from '../painter'
import { stars } from '../scenery'
import { SITES } from '../stone_plate'
import {
  around,
  at,
  box,
  circle,
  doubled,
  faded,
  flat,
  glow,
  inset,
  line,
  oval,
  shaded,
  solid,
  star,
} from '../svg'
import { type ThingName, thing } from '../world/things'

// The stone plate in its hall, its eight stones in each state, and the scrolls with their maps.

export const path: Painter['path'] =
  /^shipan\/(?:shipan\/([0-7])_([012]|glow)|ditu\/ditu\/([0-7])|(?:shipan|ditu\/juanzhou)\/(bg_cgdsp|plate|runes|seal|bg_jzzb)|(orbit|unroll)\/skeleton)$/
export const samples = [
  'shipan/shipan/0_2',
  'shipan/shipan/7_1',
  'shipan/shipan/plate',
  'shipan/shipan/bg_cgdsp',
  'shipan/ditu/ditu/1',
  'shipan/ditu/juanzhou/bg_jzzb',
  'shipan/unroll/skeleton',
]

/** Colour, sign, and what grows on its map. */
const STONES: [colour: string, sign: string, ...things: ThingName[]][] = [
  ['#7CC95A', 'health', 'oak', 'fir'],
  ['#F07A50', 'attack', 'ember', 'rock'],
  ['#A57FE0', 'magic', 'crystal', 'glowcap'],
  ['#57ADF3', 'defence', 'palm', 'shell'],
  ['#6FD6C8', 'ward', 'iceTree', 'snowFir'],
  ['#F0B860', 'speed', 'palm', 'dryGrass'],
  ['#FFD95A', 'light', 'maple', 'column'],
  ['#6A66C8', 'night', 'cherry', 'column'],
]
/**
 * The inner stones reach 118 and the outer six begin at 130, so the ring of runes at 124 runs in
 * the middle of the gap. The outer edge at 272 stays inside the plate's dark face of 280.
 */
const [HEART, RIM] = [122, 272]
const PAPER = ['#FFF6E2', '#F3DDB0']

const sign = (name: string, size: number) => inset(-size / 2, -size / 2, size, size, '0 0 64 64', icon(name))

/** Around the stone's own middle. */
function outlineOf(number: number): string {
  // Stones 0 to 5 are sectors of 60 degrees starting at the top. Stones 6 and 7 come out at 90 and
  // 270 degrees with a half angle of 90, so they are the right and left halves of the centre.
  const [angle, half, inner, outer] =
    number < 6 ? [60 * number, 30, HEART + 8, RIM] : [180 * number - 990, 90, 0, HEART - 4]
  // Zero degrees points up and angles grow clockwise, because y runs downward.
  const toward = (degrees: number, reach: number) => {
    const turned = (degrees * TURN) / 360
    return [reach * Math.sin(turned), -reach * Math.cos(turned)] as const
  }
  // The middle of the stone, 197 out for a sector and 61 for a half. Subtracting it from each
  // corner centres the outline, so a stone's sign can be drawn at 0, 0.
  const [x, y] = toward(angle, number < 6 ? (HEART + RIM) / 2 : HEART / 2)
  // The angle is trimmed by 300 / reach degrees, about 1.1 at 272 and 2.3 at 130. That is the same
  // length of roughly 5 at either radius, so the gap between neighbours has parallel sides.
  const corner = (side: number, reach: number) => {
    const [cx, cy] = reach ? toward(angle + side * (half - 300 / reach), reach) : toward(angle, 5)
    return `${(cx - x).toFixed(1)} ${(cy - y).toFixed(1)}`
  }
  // The inner arc runs back against the outer one. The halves have no inner radius and simply
  // close with a straight edge.
  const back = inner ? `L${corner(1, inner)}A${inner} ${inner} 0 0 0 ${corner(-1, inner)}` : ''
  return `M${corner(-1, outer)}A${outer} ${outer} 0 0 1 ${corner(1, outer)}${back}Z`
}

function stone(number: number, look: string): Drawing {
  const [colour, name] = STONES[number]!
  const outline = outlineOf(number)
  const size = number < 6 ? 84 : 68
  // Functions, so only the state asked for is drawn. The numeric keys match the captured strings
  // '0', '1' and '2'.
  const looks: Record<string, () => string> = {
    0: () => shaded(outline, ['#6F6488', '#4D4462'], 6) + faded(0.25, sign(name, size)),
    1: () =>
      shaded(outline, ['#8F84A8', '#675C80'], 6) +
      line(outline, '#FFE27A', 6) +
      glow(0, 0, 58, ['#FFE27A/0.9', '#FFE27A/0']) +
      solid(circle(0, 0, 30), '#FFC63F', 6) +
      line('M-14 0H14M0-14V14', '#84430F', 8),
    2: () =>
      solid(outline, colour, 6) + glow(0, 0, size * 0.75, ['#FFFFFF/0.85', '#FFFFFF/0']) + sign(name, size),
    glow: () =>
      flat(outline, '#FFFFFF', 0.25) + line(outline, '#FFE27A', 14, 0.5) + line(outline, '#FFFBE0', 5),
  }
  return doubled(300, 300, looks[look]!())
}

function region(number: number): Drawing {
  const [colour, , ...things] = STONES[number]!
  // The shore uses these dice first and the plants after it, so changing the number of shore
  // points also changes what grows there.
  const dice = new Dice(number + 3)
  const shore = Array.from({ length: 14 }, (_, i) => {
    const reach = dice.between(250, 300) * (1 + 0.09 * Math.abs(Math.sin((2 * TURN * i) / 14)))
    return [reach * Math.cos((TURN * i) / 14) * 0.94, reach * Math.sin((TURN * i) / 14) * 0.88] as const
  })
  // The coast runs through the midpoints between neighbouring shore points and uses the points
  // themselves as control points, which makes the joins smooth. The index wraps at 14, so the last
  // midpoint is the first again and the outline closes.
  const halfway = (i: number) =>
    shore[i % 14]!.map((value, axis) => (value + shore[(i + 1) % 14]![axis]!) / 2)
  const land = `M${halfway(0)}${shore.map((_, i) => `Q${shore[(i + 1) % 14]} ${halfway(i + 1)}`).join('')}Z`
  // Turns the height of a site into SVG's downward y and moves it by 40: a y of 100 becomes -60.
  const stops = SITES.map(([x, y]) => [x, 40 - y] as const)
  // biome-ignore format: clear of the badges
  const spots = [[-20, -170], [30, -140], [-30, -60], [-205, 20], [215, 10], [-160, 35], [60, 50], [20, 110], [40, 205], [-15, 195]] as const
  // Plants alternate between the stone's two kinds, and the route is laid under them. The broad
  // pale stroke comes before the land, so only its outer half shows, as surf.
  const markup =
    shaded(box(-298, -288, 596, 576, 24), ['#BFE3E6', '#8FC4D6']) +
    line(land, '#FFFFFF', 26, 0.4) +
    line(land, '#F3DDB0', 12) +
    shaded(land, [mix(colour, '#FFF6E2', 0.55), mix(colour, '#E8CB9C', 0.35)]) +
    `<path d="M${stops.join('L')}" fill="none" stroke="#7E5540" stroke-width="6" stroke-linecap="round" stroke-dasharray="2 16"/>` +
    flat(stops.map(([x, y]) => oval(x, y, 56, 22)).join(''), INK, 0.18) +
    spots.map(([x, y], i) => at(x, y, thing(things[i % 2]!).draw(dice), 0.6)).join('') +
    solid(star(-252, 240, 32, 4, 0.28), '#F5C04E', 4)
  return doubled(600, 580, markup)
}

const roller = (y: number) =>
  solid(box(-326, y - 9, 652, 18, 9), '#F5C04E', 6) + solid(box(-308, y - 20, 616, 40, 16), '#F3DDB0', 6)

/**
 * Kept as functions so that a request draws just one picture.
 */
const PICTURES: Record<string, () => Drawing> = {
  bg_cgdsp: () => ({
    width: 960,
    height: 1200,
    markup:
      shaded(box(0, 0, 960, 1200), ['#1E1740', '#3D2A68', '#2E4A70']) +
      stars(new Dice(5), 960, 1200, 90) +
      glow(480, 720, 520, ['#8FE3D2/0.5', '#8A6FCB/0.3', '#8A6FCB/0']) +
      flat('M0 1110Q480 1040 960 1110V1200H0Z', '#2B1B45') +
      [70, 890].map((x) => at(x, 1170, thing('column').draw(new Dice(x)), 1.9)).join(''),
  }),
  plate: () =>
    doubled(
      620,
      620,
      solid(circle(0, 0, 302), '#F5C04E', 8) +
        around(24, flat('M0-298L6-291L0-284L-6-291Z', '#84430F', 0.7)) +
        shaded(circle(0, 0, 280), ['#2B1B45', '#3D2A68'], 4),
    ),
  runes: () =>
    doubled(
      300,
      300,
      line(circle(0, 0, HEART + 2), '#8FE3D2', 5) +
        around(12, solid(star(0, -HEART - 2, 11, 4), '#DFFFF6', 3)),
    ),
  seal: () =>
    doubled(
      72,
      72,
      solid(circle(0, 0, 24), '#C9384A', 6) +
        line(circle(0, 0, 17), '#FFAA9A', 2) +
        flat(star(0, 0, 12), '#FFE27A'),
    ),
  bg_jzzb: () => doubled(660, 700, shaded(box(-308, -320, 616, 640), PAPER, 6) + roller(-322) + roller(322)),
}

const SHEET = shape(shaded(box(-50, -50, 100, 100), PAPER), 32)
/**
 * A roller fills 660 units of width, so this scale brings it down to 100, the same width as the
 * sheet.
 */
const ROLLER = shape(at(0, 0, roller(0), 100 / 660), 660)

const REELS: Record<string, () => Reel> = {
  // While t goes from 0 to 1 each fleck covers one sixth of the circle and ends where its
  // neighbour began. The loop therefore closes without a jump, though no fleck goes all the way
  // round.
  orbit: () =>
    loop(
      3,
      [0, 1, 2, 3, 4, 5].map((i) =>
        fleck(TWINKLE, 0, 3, (t) => {
          const angle = (TURN * (i + t)) / 6
          return { x: 100 * Math.sin(angle), y: 100 * Math.cos(angle), size: 18, turn: 90 * t }
        }),
      ),
    ),
  // The sheet grows from 40 to 640 high while the rollers part from 20 to 322 on either side.
  // These are the measures of the still picture of the open scroll, so they have to change with
  // it.
  unroll: () =>
    once(
      fleck(SHEET, 0, 0.3, (t) => ({ x: 4, y: -5, size: 616, tall: 40 + 600 * t })),
      [-1, 1].map((side) =>
        fleck(ROLLER, 0, 0.3, (t) => ({ x: 4, y: side * (20 + 302 * t) - 5, size: 660 })),
      ),
    ),
}

/**
 * A map or stone numbered '0' is a non-empty string and passes these tests. The stone comes last,
 * as its two captures are the ones left when the others are empty.
 */
export const paint: Painter['paint'] = ([, number, look, map, picture, reel]) => {
  if (reel) return reelFile(REELS[reel]!())
  if (map) return region(Number(map))
  return picture ? PICTURES[picture]!() : stone(Number(number), look!)
}
