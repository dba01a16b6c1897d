import type { Vec2 } from '../../geometry'
import type { Constraint } from './constraint'
import { BoneNumber, shortTurn } from './pose'
import type { Rig } from './rig'

const DEGREE = Math.PI / 180

/** The numbers of a pose that steer a reach, in order. */
export const ReachNumber = {
  /** How far the bones obey, 0 to 1. */
  mix: 0,
  /** So long before its full length the chain begins to stretch out slowly. */
  softness: 1,
  /** 1: the joint bends counter-clockwise, -1: clockwise. */
  bend: 2,
  /** 1: a single bone grows shorter to end at the target. */
  compress: 3,
  /** 1: the first bone grows longer to get to the target. */
  stretch: 4,
  count: 5,
} as const

/** Turns a bone, or a bone and its child, so that the tip touches another bone. */
export class Reach implements Constraint {
  constructor(
    private readonly chain: readonly number[],
    private readonly target: number,
    /** Where its numbers stand in a pose. */
    private readonly at: number,
    /** Growing in length, a bone grows in breadth too. */
    private readonly uniform: boolean,
  ) {}

  hold(rig: Rig, numbers: Float32Array): void {
    const { chain, at } = this
    const [first, second] = chain
    if (first === undefined || !numbers[at + ReachNumber.mix]) return
    const goal = this.goalFor(rig, first)
    if (second === undefined) this.aim(rig, first, goal, numbers)
    else this.bend(rig, first, second, goal, numbers)
    for (const bone of chain) rig.bones[bone]!.stand(numbers, bone * BoneNumber.count)
    rig.follow(chain, numbers)
  }

  /** From the bone to the target, in the space that the bone turns in. */
  private goalFor(rig: Rig, index: number): Vec2 {
    const bone = rig.bones[index]!
    const { worldX, worldY } = rig.bones[this.target]!
    const { parent } = bone
    const { inherit } = bone.data
    if (!parent || inherit === 'onlyTranslation' || inherit === 'noRotationOrReflection') {
      return { x: worldX - bone.worldX, y: worldY - bone.worldY }
    }
    const there = parent.fromNode(worldX, worldY)
    const here = parent.fromNode(bone.worldX, bone.worldY)
    return { x: there.x - here.x, y: there.y - here.y }
  }

  private aim(rig: Rig, index: number, goal: Vec2, numbers: Float32Array): void {
    const bone = index * BoneNumber.count
    const length = rig.bones[index]!.data.length * Math.abs(numbers[bone + BoneNumber.scaleX]!)
    this.turn(numbers, bone, axisTurn(numbers, bone, goal))
    const growth = length ? Math.hypot(goal.x, goal.y) / length : 1
    const wanted = numbers[this.at + (growth < 1 ? ReachNumber.compress : ReachNumber.stretch)]
    if (wanted) this.grow(numbers, bone, growth)
  }

  private bend(rig: Rig, first: number, second: number, goal: Vec2, numbers: Float32Array): void {
    const { at } = this
    const upper = first * BoneNumber.count
    const lower = second * BoneNumber.count
    const scaleX = numbers[upper + BoneNumber.scaleX]! || 1
    const scaleY = numbers[upper + BoneNumber.scaleY]! || 1
    // The joint as seen from the first bone while that is not turned.
    const jointX = numbers[lower + BoneNumber.x]! * scaleX
    const jointY = numbers[lower + BoneNumber.y]! * scaleY
    const upperLength = Math.hypot(jointX, jointY)
    const lowerLength = Math.abs(
      rig.bones[second]!.data.length * numbers[lower + BoneNumber.scaleX]! * scaleX,
    )
    if (!upperLength || !lowerLength) return
    const reach = upperLength + lowerLength
    const distance = Math.hypot(goal.x, goal.y)
    const growth = numbers[at + ReachNumber.stretch] ? Math.max(1, distance / reach) : 1
    if (growth > 1) this.grow(numbers, upper, growth)
    // The joint's angle by the law of cosines.
    const side = growth > 1 ? reach : softened(distance, reach, numbers[at + ReachNumber.softness]!)
    const cosine = (side ** 2 - upperLength ** 2 - lowerLength ** 2) / (2 * upperLength * lowerLength)
    const joint = numbers[at + ReachNumber.bend]! * Math.acos(Math.min(1, Math.max(-1, cosine)))
    const lean = Math.atan2(lowerLength * Math.sin(joint), upperLength + lowerLength * Math.cos(joint))
    const start = Math.atan2(jointY, jointX)
    this.turn(numbers, upper, (Math.atan2(goal.y, goal.x) - lean - start) / DEGREE)
    const x = Math.cos(start + joint) / scaleX
    const y = Math.sin(start + joint) / scaleY
    this.turn(numbers, lower, axisTurn(numbers, lower, { x, y }))
  }

  /** Turns the bone to a rotation, as far as it obeys. */
  private turn(numbers: Float32Array, bone: number, rotation: number): void {
    const now = numbers[bone + BoneNumber.rotation]!
    numbers[bone + BoneNumber.rotation] =
      now + shortTurn(rotation - now) * numbers[this.at + ReachNumber.mix]!
  }

  private grow(numbers: Float32Array, bone: number, growth: number): void {
    const factor = 1 + (growth - 1) * numbers[this.at + ReachNumber.mix]!
    numbers[bone + BoneNumber.scaleX]! *= factor
    if (this.uniform) numbers[bone + BoneNumber.scaleY]! *= factor
  }
}

/** Nears the full reach ever more slowly instead of snapping straight. */
function softened(distance: number, reach: number, softness: number): number {
  const start = reach - softness
  if (softness <= 0 || distance <= start) return Math.min(distance, reach)
  return reach - softness * Math.exp((start - distance) / softness)
}

/** The rotation that lets a bone's own axis point in a direction. */
function axisTurn(numbers: Float32Array, bone: number, { x, y }: Vec2): number {
  const side = numbers[bone + BoneNumber.scaleX]! < 0 ? -1 : 1
  return Math.atan2(y * side, x * side) / DEGREE - numbers[bone + BoneNumber.shearX]!
}
