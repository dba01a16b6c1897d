/*
 * Builds, for each element, the short reel of a blow that lands on one figure. Most join one
 * strong picture, such as a flash, a cut or a splash, with a spray of small things that fly apart
 * from it. All flecks are placed from the unit's origin by the heights of feet and chest, and no
 * reel lasts longer than 0.62 s.
 */
import { arch, CHEST, FEET, flash, held, out, several, shock, spray, sprout } from './moves'
import { type Fleck, fleck, once, type Reel } from './reel'
import * as shapes from './shapes'

/**
 * Two streaks on the same line: the coloured one, 210 by 64, lies behind a white one of 186 by 32,
 * which leaves a coloured rim. The length is full after a third of the time, while the height
 * shrinks to nothing.
 */
const cut = (turn: number, from: number, colour: string): Fleck[] =>
  [colour, '#FFFFFF'].map((tone, i) =>
    fleck(
      shapes.STREAK,
      from,
      0.28,
      (t) => ({ y: CHEST, size: (210 - 24 * i) * out(t * 3), tall: (64 - 32 * i) * (1 - t * t), turn }),
      { colour: tone },
    ),
  )

/**
 * One half of a bite: 1 is the upper row, -1 the lower one, turned upside down. They start 80 from
 * the chest and stop at 36, at y = 66 and y = -6, after about 0.11 s, then stay shut and fade.
 */
const jaw = (side: number) =>
  fleck(shapes.FANGS, 0, 0.38, (t) => ({
    y: CHEST + side * (80 - 44 * out(t * 3.5)),
    size: 150,
    turn: side > 0 ? 0 : 180,
    opacity: held(t, 0, 0.4),
  }))

/** By element. Each is at its height within a tenth of a second, and soon leaves the figure free. */
const HITS: (() => Reel)[] = [
  () =>
    once(shock('#FFFFFF', 170), spray(shapes.STAR, { count: 6, reach: 96, size: 40, spin: 200, fall: 24 })),
  () =>
    once(
      [-54, 54, 0].map((x, i) =>
        sprout(shapes.BLAZE, x ? 66 : 74, x ? 104 : 64, { x, y: FEET - (x ? 0 : 14), from: i * 0.03 }, 0.45),
      ),
      spray(shapes.FLAME, { count: 7, reach: 100, size: 38, fall: -50, spin: 20 }),
    ),
  () =>
    once(
      shock('#3E9BEE', 230, { y: FEET }, true),
      sprout(shapes.SPLASH, 190, 130, { y: FEET - 8 }, 0.36),
      spray(shapes.DROP, { count: 9, reach: 104, size: 34, fall: 70, spin: 0, y: 50, seconds: 0.55 }),
    ),
  () =>
    once(
      cut(40, 0, '#3F9A45'),
      cut(-40, 0.06, '#3F9A45'),
      spray(shapes.LEAF, { count: 8, reach: 100, size: 42, fall: 44, spin: 260, seconds: 0.62 }),
    ),
  () =>
    once(
      flash('#FFF3B0', 190),
      several(2, (i) =>
        fleck(shapes.LIGHTNING, i * 0.12, 0.12, (t) => ({
          size: i ? -170 : 190,
          tall: 240,
          opacity: held(t, 0),
        })),
      ),
      spray(shapes.ZAP, { count: 7, reach: 100, size: 48, seconds: 0.42 }),
    ),
  () =>
    once(
      [-1, 1].map((side) =>
        fleck(
          shapes.PUFF,
          0,
          0.5,
          (t) => ({
            x: side * (30 + 50 * out(t)),
            y: FEET + 14,
            size: 50 + 30 * t,
            opacity: held(t, 0, 0.6),
          }),
          { colour: '#E8CB9C' },
        ),
      ),
      fleck(shapes.ROCK, 0, 0.13, (t) => ({ y: 96 - 40 * out(t * 2), size: 100, tall: 100 - 24 * t })),
      spray(shapes.ROCK, { count: 7, reach: 92, size: 42, fall: 80, spin: 240, y: 60, from: 0.08 }),
    ),
  () =>
    once(
      several(3, (i) =>
        fleck(
          shapes.WHIRL,
          i * 0.04,
          0.42,
          (t) => ({
            y: -12 + i * 38 + 20 * t,
            size: (120 + i * 32) * out(0.3 + t * 2),
            turn: i * 70 - 560 * t,
            opacity: held(t, 0),
          }),
          { lying: true },
        ),
      ),
      spray(shapes.GUST, { count: 4, reach: 104, size: 44, spin: 300 }),
    ),
  () =>
    once(
      sprout(shapes.BEAM, 120, 250, {}, 0.36),
      shock('#F5B02E', 190),
      fleck(shapes.STARLET, 0, 0.28, (t) => ({ y: CHEST, size: 210 * arch(t ** 0.5), turn: 45 * t })),
      spray(shapes.STARLET, { count: 8, reach: 108, size: 36, spin: 90 }),
    ),
  () =>
    once(
      flash('#4B2A8C', 220, {}, 0.4),
      jaw(-1),
      jaw(1),
      spray(shapes.MOON, { count: 5, reach: 104, size: 36, spin: 200, from: 0.08 }),
    ),
]

/**
 * Takes the same element numbers as the fields do; a number without a builder throws.
 */
export const hit = (element: number): Reel => HITS[element]!()
