import type { SkeletonFile } from './file'
import { LIKENESS } from './likeness'
import { BoneNumber, SLOT_NUMBERS } from './pose'
import { ReachNumber } from './reach'

type Places = ReadonlyMap<string, number>

/** Where the things of a description stand: bones and slots in their lists, the others with their numbers in a pose. */
export class Plan {
  readonly bones: Places
  readonly slots: Places
  /** Where the colours of the slots begin in a pose. */
  readonly colors: number
  readonly reaches: Places
  readonly likenesses: Places
  /** Since its fourth version the format gives the control points of curves in seconds and units, not as shares. */
  readonly curvesInUnits: boolean

  constructor({ skeleton, bones = [], slots = [], ik = [], transform = [] }: SkeletonFile) {
    this.colors = bones.length * BoneNumber.count
    const reaches = this.colors + slots.length * SLOT_NUMBERS
    const likenesses = reaches + ik.length * ReachNumber.count
    this.bones = places(bones)
    this.slots = places(slots)
    this.reaches = places(ik, reaches, ReachNumber.count)
    this.likenesses = places(transform, likenesses, LIKENESS.length)
    this.curvesInUnits = Number.parseInt(skeleton?.spine ?? '', 10) >= 4
  }
}

function places(list: readonly { name: string }[], start = 0, step = 1): Places {
  return new Map(list.map(({ name }, i) => [name, start + i * step]))
}
