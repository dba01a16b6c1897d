import type { Vec2 } from '../../geometry'
import type { BoneData } from './data'
import { BoneNumber } from './pose'

const DEGREE = Math.PI / 180

/**
 * A bone as it stands now, in the space of the skeleton's node: its axes (a, b) and (c, d) and its place.
 * Angles in degrees, counter-clockwise.
 */
export class Bone {
  a = 1
  b = 0
  c = 0
  d = 1
  worldX = 0
  worldY = 0

  constructor(
    readonly data: BoneData,
    readonly parent: Bone | undefined,
  ) {}

  get name(): string {
    return this.data.name
  }
  get worldRotation(): number {
    return Math.atan2(this.b, this.a) / DEGREE
  }
  get worldScaleX(): number {
    return Math.hypot(this.a, this.b)
  }
  /** Negative when the bone is mirrored. */
  get worldScaleY(): number {
    return Math.hypot(this.c, this.d) * (this.mirrored ? -1 : 1)
  }
  get mirrored(): boolean {
    return this.worldArea < 0
  }
  /** Of the parallelogram between the axes. */
  private get worldArea(): number {
    return this.a * this.d - this.b * this.c
  }

  /** A point of the node's space in its own. */
  fromNode(x: number, y: number): Vec2 {
    const area = this.worldArea || 1
    const right = x - this.worldX
    const up = y - this.worldY
    return { x: (this.d * right - this.c * up) / area, y: (this.a * up - this.b * right) / area }
  }

  /** Takes its place from its parent's and from its own numbers, which stand from `at` on. */
  stand(numbers: ArrayLike<number>, at: number): void {
    const { parent } = this
    const { inherit } = this.data
    const x = numbers[at + BoneNumber.x]!
    const y = numbers[at + BoneNumber.y]!
    const turn = numbers[at + BoneNumber.rotation]! * DEGREE
    const scaleX = numbers[at + BoneNumber.scaleX]!
    const scaleY = numbers[at + BoneNumber.scaleY]!
    const unscaled = parent && (inherit === 'noScale' || inherit === 'noScaleOrReflection')
    const start = unscaled ? 0 : turn
    const along = start + numbers[at + BoneNumber.shearX]! * DEGREE
    const across = start + (90 + numbers[at + BoneNumber.shearY]!) * DEGREE
    this.a = Math.cos(along) * scaleX
    this.b = Math.sin(along) * scaleX
    this.c = Math.cos(across) * scaleY
    this.d = Math.sin(across) * scaleY
    this.worldX = x
    this.worldY = y
    if (!parent) return
    this.worldX = parent.a * x + parent.c * y + parent.worldX
    this.worldY = parent.b * x + parent.d * y + parent.worldY
    if (inherit === 'normal') this.through(parent.a, parent.b, parent.c, parent.d)
    else if (inherit === 'noRotationOrReflection') this.stretchWith(parent)
    else if (unscaled) this.turnWith(parent, turn, inherit === 'noScale' && parent.mirrored)
  }

  /** Puts both axes through a map of the plane. */
  through(a: number, b: number, c: number, d: number): void {
    const { a: ownA, b: ownB, c: ownC, d: ownD } = this
    this.a = a * ownA + c * ownB
    this.b = b * ownA + d * ownB
    this.c = a * ownC + c * ownD
    this.d = b * ownC + d * ownD
  }

  /** Takes over the parent's stretch along its axes, but not its turn. */
  private stretchWith(parent: Bone): void {
    const length = parent.worldScaleX || 1
    const height = Math.abs(parent.worldArea) / length
    const x = parent.a / length
    const y = parent.b / length
    const skew = (length - height) * x * y
    this.through(length * x * x + height * y * y, skew, skew, length * y * y + height * x * x)
  }

  /** Points where the parent turns it to, at its own size. */
  private turnWith(parent: Bone, turn: number, mirrored: boolean): void {
    const x = parent.a * Math.cos(turn) + parent.c * Math.sin(turn)
    const y = parent.b * Math.cos(turn) + parent.d * Math.sin(turn)
    const length = Math.hypot(x, y) || 1
    const side = mirrored ? -1 : 1
    this.through(x / length, y / length, (-y / length) * side, (x / length) * side)
  }
}
