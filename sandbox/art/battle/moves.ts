import { Dice } from '../dice'
import { type Fleck, fleck, type Shape } from './reel'
import { GLOW, RING, WIDE_RING } from './shapes'

/** From a unit's origin. */
export const FEET = -30
export const CHEST = 30
export const HEAD = 82

export const TURN = 2 * Math.PI
export const out = (t: number) => 1 - (1 - Math.min(1, Math.max(0, t))) ** 3
/** 0, 1, 0. */
export const arch = (t: number) => Math.sin(t * Math.PI)
export const wave = (t: number) => Math.sin(t * TURN)
/** Comes in the first share of its time and goes in the last. */
export const held = (t: number, coming = 0.15, going = 0.3) =>
  Math.max(0, Math.min(1, coming ? t / coming : 1, (1 - t) / going))

/** So many flecks; the dice are the same each time. */
export function several(count: number, one: (i: number, dice: Dice) => Fleck | Fleck[]): Fleck[] {
  const dice = new Dice(count)
  return Array.from({ length: count }, (_, i) => one(i, dice)).flat()
}

export interface Spot {
  x?: number
  y?: number
  from?: number
}

interface Spray extends Spot {
  count: number
  reach: number
  size: number
  seconds?: number
  /** How far they have fallen at their end. */
  fall?: number
  /** Degrees that they spin; without it they point outwards. */
  spin?: number
  colour?: string
}

/** Things that fly apart. */
export const spray = (
  shape: Shape,
  { x = 0, y = CHEST, from = 0, seconds = 0.5, fall = 0, ...rest }: Spray,
) =>
  several(rest.count, (i, dice) => {
    const angle = (TURN * (i + dice.between(0.1, 0.7))) / rest.count
    const [reach, size] = [rest.reach * dice.between(0.75, 1.1), rest.size * dice.between(0.7, 1.15)]
    const pose = (t: number) => ({
      x: x + Math.cos(angle) * reach * (0.25 + 0.75 * out(t)),
      y: y + Math.sin(angle) * reach * (0.25 + 0.75 * out(t)) - fall * t * t,
      size: size * held(t, 0, 0.45),
      turn: rest.spin === undefined ? (angle * 180) / Math.PI - 90 : rest.spin * t * (i % 2 ? 1 : -1),
    })
    return fleck(shape, from, seconds, pose, rest.colour ? { colour: rest.colour } : {})
  })

/** A ring that widens and fades. */
export const shock = (
  colour: string,
  size: number,
  { x = 0, y = CHEST, from = 0 }: Spot = {},
  lying = false,
) =>
  fleck(
    size > 400 ? WIDE_RING : RING,
    from,
    0.36,
    (t) => ({ x, y, size: size * (0.3 + 0.7 * out(t)), opacity: 1 - t * t }),
    {
      colour,
      lying,
    },
  )

export const flash = (
  colour: string,
  size: number,
  { x = 0, y = CHEST, from = 0 }: Spot = {},
  seconds = 0.25,
) => fleck(GLOW, from, seconds, (t) => ({ x, y, size, opacity: 0.9 * held(t, 0.15, 0.7) }), { colour })

/** Things that float up a figure, one after the other within so many seconds; with `way` below 0 they sink. */
export const drift = (shape: Shape, count: number, size: number, within: number, seconds: number, way = 90) =>
  several(count, (i) =>
    fleck(shape, (i * within) / count, seconds, (t) => ({
      x: [-44, 40, -14, 50, -52, 16][i % 6]!,
      y: (way > 0 ? FEET + 12 : HEAD) + way * t,
      size: size * (i % 2 ? 0.8 : 1) * (0.6 + 0.4 * arch(t)),
      turn: way > 0 ? 0 : 180,
      opacity: held(t, 0.2),
    })),
  )

/** Something that shoots out of the ground and sinks back. */
export const sprout = (
  shape: Shape,
  size: number,
  tall: number,
  { x = 0, y = FEET, from = 0 }: Spot,
  seconds = 0.6,
) =>
  fleck(shape, from, seconds, (t) => ({
    x,
    y,
    size: size * (0.6 + 0.4 * out(t * 4)),
    tall: tall * out(t * 3.5) * (0.6 + 0.4 * held(t, 0)),
    opacity: held(t, 0, 0.25),
  }))
