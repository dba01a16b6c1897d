import type { Shape, SkeletonData, Skin } from './data'

/** The numbers of a bone within a pose, in order. Angles in degrees, counter-clockwise. */
export const BoneNumber = {
  x: 0,
  y: 1,
  rotation: 2,
  scaleX: 3,
  scaleY: 4,
  shearX: 5,
  shearY: 6,
  count: 7,
} as const

/** Red, green, blue and alpha, 0 to 1. */
export const SLOT_NUMBERS = 4

/** All of a skeleton that can move: what timelines write and mixing blends. */
export class Pose {
  /** Those of the bones, then of the slots, then of the constraints. */
  readonly numbers: Float32Array
  /** What each slot shows. */
  readonly shapes: (Shape | undefined)[] = []
  /** For each slot, how far the places that its shape's corners are given by are moved: x, y. */
  readonly deforms: (Float32Array | undefined)[] = []
  /** The slots from back to front. */
  order: readonly number[] = []
  private readonly offsets: (Float32Array | undefined)[] = []

  constructor(private readonly data: SkeletonData) {
    this.numbers = new Float32Array(data.numbers.length)
  }

  /** How the skeleton stands when nothing moves it. */
  rest(skin: Skin): void {
    const { data } = this
    this.numbers.set(data.numbers)
    this.order = data.order
    for (let i = 0; i < data.slots.length; i++) {
      this.shapes[i] = skin.shape(i, data.slots[i]!.shape)
      this.deforms[i] = undefined
    }
  }

  show(slot: number, shape: Shape | undefined): void {
    if (this.shapes[slot] === shape) return
    this.shapes[slot] = shape
    this.deforms[slot] = undefined
  }

  copy(other: Pose): void {
    this.numbers.set(other.numbers)
    this.order = other.order
    for (let i = 0; i < other.shapes.length; i++) {
      const deform = other.deforms[i]
      this.shapes[i] = other.shapes[i]
      this.deforms[i] = undefined
      if (deform) this.deform(i, deform.length).set(deform)
    }
  }

  /** The moves of a slot's places, to be written. */
  deform(slot: number, count: number): Float32Array {
    let offsets = this.offsets[slot]
    if (offsets?.length !== count) offsets = new Float32Array(count)
    this.offsets[slot] = offsets
    this.deforms[slot] = offsets
    return offsets
  }

  /** Stands between another pose and this one; what cannot be mixed stays as it is here. */
  comeFrom(other: Pose, share: number): void {
    const { numbers } = this
    const turns = this.data.bones.length * BoneNumber.count
    for (let i = 0; i < numbers.length; i++) {
      const start = other.numbers[i]!
      const way = numbers[i]! - start
      const isTurn = i < turns && i % BoneNumber.count === BoneNumber.rotation
      numbers[i] = start + (isTurn ? shortTurn(way) : way) * share
    }
    for (let i = 0; i < this.shapes.length; i++) this.bendFrom(other, i, share)
  }

  private bendFrom(other: Pose, slot: number, share: number): void {
    const start = other.shapes[slot] === this.shapes[slot] ? other.deforms[slot] : undefined
    const into = this.deforms[slot] ?? (start && this.deform(slot, start.length).fill(0))
    if (!into) return
    for (let i = 0; i < into.length; i++) {
      const from = start?.[i] ?? 0
      into[i] = from + (into[i]! - from) * share
    }
  }
}

/** The same turn the short way round: -180 to 180 degrees. */
export function shortTurn(degrees: number): number {
  return degrees - 360 * Math.round(degrees / 360)
}
