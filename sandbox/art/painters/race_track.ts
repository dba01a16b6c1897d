/*
 * Draws the pieces of a race: the long ground, a smaller poster and the strip for the finish.
 * Ground and poster share the same roadside and track builders, called with different widths,
 * edges and lanes. Nearly everything is laid out by one repeating helper at fixed spacings.
 */
import { INK } from '../colours'
import { Dice } from '../dice'
import type { Painter } from '../painter'
import { bush, cloud, flower, house, streetLamp, tree } from '../scenery'
import { at, box, flat, line, shaded } from '../svg'

// The bicycle race: a ground that repeats sideways, the finishing line, and the poster of its entry.

const [WIDTH, HEIGHT] = [2880, 1400]
/**
 * Five lanes of 124 make a track of 620. With the verge of 84 below, its upper edge falls at 1400
 * - 84 - 620 = 696.
 */
const [LANE, LANES, VERGE] = [124, 5, 84]
const TRACK = LANE * LANES
const BUNTING = ['#F05B50', '#FFC63F', '#57ADF3', '#FFFDF3', '#B99BF2']

/**
 * Draws whole steps only; a remainder is left empty, so 1200 at 480 apart gives two. The spacings
 * used on the ground all divide its width of 2880, which keeps the pattern unbroken where one copy
 * meets the next. A new spacing should divide it as well.
 */
const every = (apart: number, width: number, draw: (x: number, i: number) => string) =>
  Array.from({ length: Math.floor(width / apart) }, (_, i) => draw(i * apart, i)).join('')

/**
 * Adding span - 1 rounds the count up, so the hills reach past the right edge: 1200 at a span of
 * 720 gives two arcs, 1440 wide. The arcs are relative and join up by themselves. A quadratic
 * curve reaches half its control height, so a rise of 220 makes a hill of 110.
 */
const hills = (width: number, y: number, span: number, rise: number, colour: string) =>
  flat(`M0 ${y}${every(span, width + span - 1, () => `q${span / 2} ${-rise} ${span} 0`)}v200H0Z`, colour)

/** Sky, hills and a village street with bunting, down to the track's upper edge at `edge`. */
function roadside(width: number, edge: number): string {
  // Clouds roll these dice before houses and trees do, so changing the number of clouds also
  // changes the street. The fixed seed keeps each width's picture the same from call to call.
  const dice = new Dice(7)
  const standing = (x: number, i: number) =>
    i % 4 === 1
      ? at(x + 120, edge - 50, house(dice.pick(['red', 'purple'] as const)), 0.85)
      : at(x + 120, edge - 44, tree(dice.pick(['green', 'green', 'pink'] as const)), dice.between(1.1, 1.5))
  const flags = (x: number, i: number) =>
    flat(`M${x + 4} ${edge - 46}h32l-16 30Z`, BUNTING[i % BUNTING.length]!)
  return (
    shaded(box(0, 0, width, edge), ['#4FA3EE', '#8FD0F7', '#FFF3D0']) +
    every(480, width, (x) =>
      at(x + 240, edge * dice.between(0.15, 0.62), cloud(['#FFFFFF', '#DDEEFB']), 0.8),
    ) +
    hills(width, edge - 130, 720, 220, '#A9D3C8') +
    hills(width, edge - 84, 480, 110, '#8CCB7E') +
    flat(box(0, edge - 64, width, 64), '#6DBB68') +
    every(240, width, standing) +
    every(240, width, (x, i) => at(x + 30, edge - 22, i % 2 ? bush() : streetLamp())) +
    line(`M0 ${edge - 46}H${width}`, '#7A4A2C', 3) +
    every(40, width, flags)
  )
}

const kerb = (width: number, y: number) =>
  every(60, width, (x, i) => flat(box(x, y - 6, 60, 12), i % 2 ? '#FFFDF3' : '#F05B50'))

/**
 * Only the borders between lanes are dashed, one fewer than there are lanes. The lower kerb is
 * left to the caller, which on the ground has to draw it after the verge.
 */
function track(width: number, edge: number, lane: number, lanes: number): string {
  const dashes = (y: number) => every(120, width, (x) => `M${x + 20} ${y}h70`)
  const borders = Array.from({ length: lanes - 1 }, (_, i) => dashes(edge + (i + 1) * lane))
  return (
    shaded(box(0, edge, width, lane * lanes), ['#E3B37C', '#CF9160']) +
    line(borders.join(''), '#FFF6E2', 6, 0.85) +
    kerb(width, edge)
  )
}

function ground() {
  const edge = HEIGHT - VERGE - TRACK
  const verge =
    flat(box(0, HEIGHT - VERGE, WIDTH, VERGE), '#5BB04E') +
    every(90, WIDTH, (x, i) => at(x + 40, HEIGHT - 24 - (i % 3) * 16, flower(BUNTING[i % BUNTING.length]!)))
  const markup = roadside(WIDTH, edge) + track(WIDTH, edge, LANE, LANES) + verge + kerb(WIDTH, HEIGHT - VERGE)
  return { width: WIDTH, height: HEIGHT, markup }
}

/**
 * The roadside of 400 and three lanes of 80 fill the height of 640 exactly.
 */
const poster = () => ({ width: 1200, height: 640, markup: roadside(1200, 400) + track(1200, 400, 80, 3) })

/**
 * Here the repeating helper runs downward. The extra 23 rounds up to 26 rows, 624 in all, so the
 * chequers cover the full 620; odd rows move 24 to the right.
 */
const finishingLine = () => ({
  width: 48,
  height: TRACK,
  markup:
    flat(box(0, 0, 48, TRACK), '#FFFDF3') +
    flat(
      every(24, TRACK + 23, (y, i) => box((i % 2) * 24, y, 24, 24)),
      INK,
    ),
})

export const path: Painter['path'] = /^(?:other\/icon_zxcds_bg|bicycle\/(poster|line))$/
export const samples = ['bicycle/poster', 'bicycle/line']

/**
 * The first alternative of the path captures no name, and that is what leads to the ground.
 */
export const paint: Painter['paint'] = ([, name]) =>
  name === 'poster' ? poster() : name === 'line' ? finishingLine() : ground()
