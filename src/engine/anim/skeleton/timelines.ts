import { keyAt } from '../keys'
import type { Keys } from './curve'
import type { Shape, Skin } from './data'
import type { Pose } from './pose'

/** Writes one thing that changes over time into a pose; before its first key it writes nothing. */
export abstract class Timeline {
  constructor(private readonly times: readonly number[]) {}

  /** The time of the last key. */
  get end(): number {
    return this.times.at(-1) ?? 0
  }

  apply(pose: Pose, time: number, skin: Skin): void {
    const key = keyAt(this.times, time)
    if (key >= 0) this.write(pose, key, time, skin)
  }

  /** `key`: the last one that has come. */
  protected abstract write(pose: Pose, key: number, time: number, skin: Skin): void
}

/** Some numbers of a pose that follow each other. */
export class NumberTimeline extends Timeline {
  constructor(
    private readonly at: number,
    private readonly keys: Keys,
  ) {
    super(keys.times)
  }

  protected write(pose: Pose, key: number, time: number): void {
    this.keys.read(key, time, pose.numbers, this.at)
  }
}

/** What a slot shows. */
export class ShapeTimeline extends Timeline {
  constructor(
    private readonly slot: number,
    times: readonly number[],
    private readonly names: readonly (string | undefined)[],
  ) {
    super(times)
  }

  protected write(pose: Pose, key: number, _time: number, skin: Skin): void {
    pose.show(this.slot, skin.shape(this.slot, this.names[key]))
  }
}

export class OrderTimeline extends Timeline {
  constructor(
    times: readonly number[],
    private readonly orders: readonly (readonly number[])[],
  ) {
    super(times)
  }

  protected write(pose: Pose, key: number): void {
    pose.order = this.orders[key]!
  }
}

/** Moves the corners of a shape while its slot shows it, or a variant of it. */
export class DeformTimeline extends Timeline {
  private readonly passed: number[] = [0]

  constructor(
    private readonly slot: number,
    private readonly shape: Shape,
    /** Their one number counts the frames passed. */
    private readonly keys: Keys,
    private readonly frames: readonly Float32Array[],
  ) {
    super(keys.times)
  }

  protected write(pose: Pose, key: number, time: number): void {
    const { frames, passed, slot } = this
    const shown = pose.shapes[slot]
    if (!shown || (shown.variantOf ?? shown) !== this.shape) return
    this.keys.read(key, time, passed, 0)
    const share = passed[0]! - key
    const start = frames[key]!
    const end = frames[key + 1] ?? start
    const offsets = pose.deform(slot, start.length)
    for (let i = 0; i < offsets.length; i++) offsets[i] = start[i]! + (end[i]! - start[i]!) * share
  }
}
