/*
 * Builds, for each element, a reel that plays once over a whole side. A builder lists its flecks
 * from back to front, so the coloured wash comes first, where there is one, and lies behind the
 * rest. Most of them then repeat a small group of flecks at six fixed spots, each group a little
 * later than its neighbour on the left. The reel's length is not written down anywhere: it follows
 * from the fleck that ends last, so a longer or later fleck also makes the whole reel longer.
 */
import { arch, flash, held, out, type Spot, several, shock, spray, sprout, TURN, wave } from './moves'
import { type Fleck, fleck, once, type Reel } from './reel'
import * as shapes from './shapes'

// What sweeps over a whole side, around its middle. Each is at its height when the blows land, after 0.8 s.

/** From left to right, near the feet of the six. */
// biome-ignore format: a table
const SPOTS = [[-220, -110], [-130, 50], [-30, -120], [50, 40], [150, -110], [220, 50]] as const

/**
 * Start times are given out from left to right before the sorting, so the sweep keeps its
 * direction whatever the drawing order. The sort then puts spots with a higher y first, which lets
 * the nearer ones cover them. With first = 0 and apart = 0.08, the spot at -130, 50 is drawn first
 * but starts second, at 0.08 s; the last one starts at 0.4 s. With apart = 0 all six start
 * together, as the wisps of the black sun do.
 */
const everywhere = (first: number, apart: number, one: (spot: Required<Spot>) => Fleck | Fleck[]) =>
  SPOTS.map(([x, y], i) => ({ x, y, from: first + i * apart }))
    .sort((a, b) => b.y - a.y)
    .flatMap(one)

/**
 * One glow stretched to 900 by 520. It reaches its full 0.6 after 0.375 s and begins to fade at
 * 0.875 s, so it is still at full strength when the blows land. It must stay first in a reel, or
 * it tints what it should lie behind.
 */
const wash = (colour: string) =>
  fleck(shapes.GLOW, 0, 1.25, (t) => ({ y: -20, size: 900, tall: 520, opacity: 0.6 * held(t, 0.3) }), {
    colour,
  })

/**
 * The place in the list is the element's number, the same one that picks from HITS and TOKENS, so
 * a new element needs its entry at the same place in all three. Times inside a group count from
 * the spot's own start: a meteor falls for 0.3 s, its ring opens just then, and its blaze starts
 * 0.02 s earlier so that no gap shows. A negative size mirrors a picture, which makes the second
 * lightning bolt differ from the first.
 */
const FIELDS: (() => Reel)[] = [
  () =>
    once(
      several(3, (i) => shock('#FFE27A', 760, { y: -40, from: i * 0.25 }, true)),
      spray(shapes.STAR, { count: 12, reach: 300, size: 60, spin: 300, from: 0.4, seconds: 0.7 }),
    ),
  // Meteors, and fire where they fall.
  () =>
    once(
      wash('#FF6A2C'),
      everywhere(0, 0.08, ({ x, y, from }) => [
        fleck(shapes.FLAME, from, 0.3, (t) => ({
          x: x - 220 * (1 - t),
          y: y + 50 + 460 * (1 - t),
          size: 100,
          tall: 190,
          turn: 25,
          opacity: held(t, 0.2, 0.01),
        })),
        shock('#FFC63F', 260, { x, y, from: from + 0.3 }, true),
        sprout(shapes.BLAZE, 170, 220, { x, y, from: from + 0.28 }, 0.55),
      ]),
    ),
  // Waves roll through.
  () =>
    once(
      wash('#3E9BEE'),
      several(3, (i) =>
        fleck(shapes.WAVE, i * 0.1, 0.95, (t) => ({
          x: -480 + 900 * t,
          y: 30 - i * 90,
          size: 380,
          tall: 130 + 170 * arch(t),
          opacity: held(t, 0.15, 0.2),
        })),
      ),
      everywhere(0.4, 0.09, (spot) => sprout(shapes.SPLASH, 150, 110, spot, 0.4)),
    ),
  // Brambles shoot up and blossom.
  () =>
    once(
      wash('#5FBF45'),
      everywhere(0, 0.07, ({ x, y, from }) => [
        sprout(shapes.VINE, -190, 190, { x: x - 44, y, from: from + 0.08 }, 0.8),
        sprout(shapes.VINE, 230, 260, { x: x + 20, y, from }, 0.9),
        fleck(shapes.BLOSSOM, from + 0.28, 0.55, (t) => ({
          x: x + 34,
          y: y + 226,
          size: 70 * held(t, 0.25),
          turn: 120 * t,
        })),
      ]),
      spray(shapes.LEAF, { count: 10, reach: 320, size: 56, spin: 300, from: 0.6, seconds: 0.7, fall: 60 }),
    ),
  // Clouds gather, and lightning strikes.
  () =>
    once(
      wash('#4C55B8'),
      everywhere(0.25, 0.1, ({ x, y, from }) => [
        shock('#FFDD3C', 240, { x, y, from }, true),
        ...several(2, (i) =>
          fleck(shapes.LIGHTNING, from + i * 0.13, 0.13, () => ({
            x,
            y,
            size: i ? -230 : 260,
            tall: 240 - y,
          })),
        ),
      ]),
      several(6, (i) =>
        fleck(
          shapes.PUFF,
          0,
          1.2,
          (t) => ({
            x: (i - 2.5) * (170 - 64 * out(t * 3)),
            y: 220 + (i % 2) * 26,
            size: 210,
            tall: 150,
            opacity: held(t, 0.2, 0.2),
          }),
          { colour: '#7A6FB8' },
        ),
      ),
    ),
  // The ground breaks open.
  () =>
    once(
      wash('#8C6247'),
      everywhere(0.1, 0.09, ({ x, y, from }) => [
        sprout(shapes.CRAG, 190, 210, { x, y, from }, 0.7),
        ...spray(shapes.ROCK, { count: 3, reach: 100, size: 40, spin: 200, fall: 90, x, y: y + 110, from }),
        fleck(
          shapes.PUFF,
          from,
          0.7,
          (t) => ({ x, y: y + 6, size: 130 + 90 * out(t), tall: 70, opacity: held(t, 0.1, 0.6) }),
          { colour: '#E8CB9C' },
        ),
      ]),
    ),
  // A whirlwind crosses.
  () =>
    once(
      wash('#3FC3AC'),
      several(8, (i) =>
        fleck(
          shapes.WHIRL,
          0,
          1.25,
          (t) => ({
            x: -260 + 520 * t + 26 * wave(t * 2 + i / 7),
            y: -120 + i * 44,
            size: (110 + i * 44) * out(t * 4),
            turn: i * 50 - 1500 * t,
            opacity: held(t, 0.1, 0.2),
          }),
          { lying: true },
        ),
      ),
      several(6, (i) =>
        fleck(shapes.GUST, i * 0.1, 0.6, (t) => ({
          x: -220 + i * 60 + 200 * t + 150 * Math.cos(TURN * (t + i / 3)),
          y: -110 + 300 * t,
          size: 64 * arch(t),
          turn: -400 * t,
        })),
      ),
    ),
  // A sun rises, and pillars of light stand under it.
  () =>
    once(
      wash('#FFD75E'),
      fleck(
        shapes.RAYS,
        0.1,
        1.1,
        (t) => ({ y: 170, size: 620 * out(t * 2), turn: 40 * t, opacity: 0.4 * held(t) }),
        { colour: '#FFF3B0' },
      ),
      everywhere(0.3, 0.07, ({ x, y, from }) => [
        shock('#FFD75E', 220, { x, y, from }, true),
        sprout(shapes.BEAM, 140, 380, { x, y, from }),
        fleck(shapes.STARLET, from + 0.1, 0.45, (t) => ({
          x,
          y: y + 50 + 70 * t,
          size: 100 * arch(t),
          turn: 90 * t,
        })),
      ]),
      fleck(shapes.SUN, 0, 1.2, (t) => ({
        y: 60 + 110 * out(t * 3),
        size: 220 * held(t, 0.25, 0.2),
        turn: -70 * t,
      })),
    ),
  // A black sun draws everything in, and bursts.
  () =>
    once(
      wash('#2B1B45'),
      several(8, (i) =>
        fleck(shapes.MOON, i * 0.03, 0.55, (t) => {
          // Each moon goes 0.4 of a turn while its reach falls from 340 through 255 at t = 0.5 to
          // 0. They start 0.03 s apart, so the eighth arrives at 0.76 s, between the flash at 0.75
          // s and the ring at 0.78 s. Move one of these times and the burst no longer meets the
          // last moon.
          const [angle, reach] = [TURN * (i / 8 + t * 0.4), 340 * (1 - t * t)]
          return {
            x: reach * Math.cos(angle),
            y: 20 + 0.55 * reach * Math.sin(angle),
            size: 70 * held(t),
            turn: 300 * t,
          }
        }),
      ),
      fleck(shapes.ORB, 0, 0.82, (t) => ({ y: 20, size: 400 * out(t * 1.5) * held(t, 0, 0.14) })),
      flash('#FF9AD5', 520, { from: 0.75 }),
      shock('#C06BF0', 900, { y: -20, from: 0.78 }, true),
      everywhere(0.76, 0, ({ x, y, from }) =>
        fleck(shapes.WISP, from, 0.5, (t) => ({ x, y: y + 50 + 70 * t, size: 110 * arch(t) })),
      ),
    ),
]

/**
 * Builds a new reel on each call. The number has to be one of the nine in the list; for any other
 * there is no builder, and the call throws.
 */
export const field = (element: number): Reel => FIELDS[element]!()
