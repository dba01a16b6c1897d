import type { Drawing } from '../painter'
import { type Motion, type Skeleton, show, skeletonFile } from '../skeleton'

// An effect of the battle is a few small pictures that move, written down as a skeleton:
// a fraction of the size of a sheet of frames, and smooth at any speed.

/** Markup around (0, 0), 100 wide and high. */
export interface Shape {
  markup: string
  pixels: number
  /** How far its middle lies above the point that it turns and grows around: 50 stands, -50 hangs. */
  lift: number
}

/** In pixels of the window; y runs up, angles turn left. */
export interface Pose {
  x?: number
  y?: number
  size: number
  /** Its height, where that is not its size. */
  tall?: number
  turn?: number
  opacity?: number
}

interface Looks {
  /** For white shapes. */
  colour?: string
  /** It lies flat on the ground. */
  lying?: boolean
}

/** One shape for a while; the time of `pose` runs from 0 to 1. */
export interface Fleck extends Looks {
  shape: Shape
  from: number
  seconds: number
  pose(time: number): Pose
}

export interface Reel {
  seconds: number
  /** What outlasts its end comes in again at its start. */
  loops?: boolean
  /** From back to front. */
  flecks: Fleck[]
}

export const fleck = (shape: Shape, from: number, seconds: number, pose: Fleck['pose'], looks?: Looks) => ({
  shape,
  from,
  seconds,
  pose,
  ...looks,
})

export const once = (...parts: (Fleck | Fleck[])[]): Reel => {
  const flecks = parts.flat()
  return { seconds: Math.max(...flecks.map(({ from, seconds }) => from + seconds)), flecks }
}
export const loop = (seconds: number, ...parts: (Fleck | Fleck[])[]): Reel => ({
  seconds,
  loops: true,
  flecks: parts.flat(),
})

const STEP = 1 / 40
/** How flat the ground is seen. */
const GROUND = 0.38
/** The client puts a projectile's lower edge 100 behind its place; at this size that is its origin. */
const SIZE = 200

const rounded = (value: number, digits: number) => Number(value.toFixed(digits))

type Sample = [time: number, values: number[]]

/** Leaves out what lies nearly on the straight way between its neighbours. */
function thinned(samples: Sample[], slack: number): Sample[] {
  const [[start, first], [end, last]] = [samples[0]!, samples.at(-1)!]
  const offs = samples.map(([time, values]) => {
    const share = (time - start) / (end - start)
    return Math.max(...values.map((value, i) => Math.abs(value - first[i]! - (last[i]! - first[i]!) * share)))
  })
  const worst = offs.indexOf(Math.max(...offs))
  if (samples.length < 3 || offs[worst]! <= slack) return [samples[0]!, samples.at(-1)!]
  return [
    ...thinned(samples.slice(0, worst + 1), slack).slice(0, -1),
    ...thinned(samples.slice(worst), slack),
  ]
}

/** The keys of a fleck between two moments of its reel. */
function keysOf({ from, seconds, pose }: Fleck, start: number, end: number) {
  const steps = Math.ceil((end - start) / STEP)
  const poses = Array.from({ length: steps + 1 }, (_, i) => {
    const time = start + ((end - start) * i) / steps
    return { time, ...pose(Math.max(0, Math.min(1, (time - from) / seconds))) }
  })
  const keys = (names: string[], slack: number, digits: number, read: (pose: Pose) => number[]) => {
    const kept = thinned(
      poses.map((each): Sample => [each.time, read(each)]),
      slack,
    )
    const still = kept.every(([, values]) => `${values}` === `${kept[0]![1]}`)
    return (still ? kept.slice(0, 1) : kept).map(([time, values]) => ({
      time: rounded(time, 3),
      ...Object.fromEntries(names.map((name, i) => [name, rounded(values[i]!, digits)])),
    }))
  }
  return {
    translate: keys(['x', 'y'], 2, 0, ({ x = 0, y = 0 }) => [x, y]),
    scale: keys(['x', 'y'], 0.03, 2, ({ size, tall = Math.abs(size) }) => [size / 100, tall / 100]),
    rotate: keys(['value'], 3, 0, ({ turn = 0 }) => [turn]),
    alpha: keys(['value'], 0.08, 2, ({ opacity = 1 }) => [opacity]),
  }
}

export function reelFile({ seconds, loops, flecks }: Reel): Drawing {
  const shapes = [...new Set(flecks.map(({ shape }) => shape))]
  const bones: Skeleton['bones'] = []
  const slots: Skeleton['slots'] = []
  const attachments: Skeleton['attachments'] = {}
  const motion: Required<Pick<Motion, 'bones' | 'slots'>> = {
    bones: { root: { rotate: [{ time: rounded(seconds, 3) }] } },
    slots: {},
  }
  const passes = flecks.flatMap((one) => (loops ? [one, { ...one, from: one.from - seconds }] : one))
  for (const one of passes) {
    const [start, end] = [Math.max(0, one.from), Math.min(seconds, one.from + one.seconds)]
    if (end - start < 0.002) continue
    const [name, picture] = [`f${slots.length}`, `p${shapes.indexOf(one.shape)}`]
    const { translate, alpha, ...own } = keysOf(one, start, end)
    if (one.lying) {
      bones.push({ name: `${name}g`, scaleY: GROUND }, { name, parent: `${name}g` })
      motion.bones[`${name}g`] = { translate }
    } else bones.push({ name })
    motion.bones[name] = one.lying ? own : { ...own, translate }
    slots.push({ name, bone: name, ...(one.colour && { color: `${one.colour.slice(1)}FF` }) })
    attachments[name] = { [picture]: { y: one.shape.lift, width: 100, height: 100 } }
    const seen = show([rounded(start, 3), picture], [rounded(end, 3), null])
    motion.slots[name] = { alpha, attachment: loops && end === seconds ? seen.slice(0, 1) : seen }
  }
  const parts = shapes.map(({ markup, pixels }, i) => [
    `p${i}`,
    { size: pixels, view: '-50 -50 100 100', markup },
  ])
  const file = skeletonFile(Object.fromEntries(parts), {
    bones,
    slots,
    attachments,
    animations: { play: motion },
  })
  // From this version of the format on, a turn may be longer than half a circle.
  return {
    ...file,
    description: { ...file.description, skeleton: { spine: '4.0', width: SIZE, height: SIZE } },
  }
}
