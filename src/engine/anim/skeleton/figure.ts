import type { Color } from '../../color'
import { Patch } from '../../picture/patch'
import type { Bone } from './bone'
import type { Shape, SkeletonData, Skin } from './data'
import { BoneNumber, Pose, SLOT_NUMBERS } from './pose'
import { Rig } from './rig'
import type { Track } from './track'

/** One skeleton as it stands now, and its surface. */
export class Figure {
  readonly rig: Rig
  private readonly pose: Pose
  private readonly before: Pose
  private readonly patches = new Map<Shape, Patch>()

  constructor(readonly data: SkeletonData) {
    this.rig = new Rig(data)
    this.pose = new Pose(data)
    this.before = new Pose(data)
  }

  /** What is seen now is where the next movement comes from. */
  remember(): void {
    this.before.copy(this.pose)
  }

  /** Stands as the tracks say, later ones over earlier ones; `share` of the way from what was remembered. */
  stand(tracks: readonly (Track | undefined)[], skin: Skin, share: number): void {
    const { pose } = this
    pose.rest(skin)
    for (const track of tracks) {
      const entry = track?.entry
      if (entry) for (const timeline of entry.movement.timelines) timeline.apply(pose, entry.time, skin)
    }
    if (share < 1) pose.comeFrom(this.before, share)
    this.rig.stand(pose.numbers)
  }

  /** Lists what the slots show, from back to front. */
  draw(tint: Color, into: Patch[]): void {
    const { data, pose, rig } = this
    into.length = 0
    for (const slot of pose.order) {
      const shape = pose.shapes[slot]
      if (!shape) continue
      const at = data.bones.length * BoneNumber.count + slot * SLOT_NUMBERS
      const opacity = shape.color[3]! * pose.numbers[at + 3]!
      if (opacity <= 0) continue
      const { bone, glows } = data.slots[slot]!
      const patch = this.patchOf(shape)
      patch.texture = shape.page.texture
      patch.color = mixed(tint, shape.color, pose.numbers, at)
      patch.opacity = opacity
      patch.glows = glows
      place(patch.vertices, shape, rig.bones, rig.bones[bone]!, pose.deforms[slot])
      into.push(patch)
    }
  }

  private patchOf(shape: Shape): Patch {
    let patch = this.patches.get(shape)
    if (!patch) {
      const { pixels, triangles } = shape
      const vertices = new Float32Array(pixels.length * 2)
      for (let i = 0; i < pixels.length; i += 2) vertices.set(pixels.subarray(i, i + 2), i * 2 + 2)
      patch = new Patch(vertices, triangles)
      this.patches.set(shape, patch)
    }
    return patch
  }
}

function mixed(tint: Color, own: readonly number[], slots: Float32Array, at: number): Color {
  const red = Math.round((tint >> 16) * own[0]! * slots[at]!)
  const green = Math.round(((tint >> 8) & 255) * own[1]! * slots[at + 1]!)
  const blue = Math.round((tint & 255) * own[2]! * slots[at + 2]!)
  return (red << 16) | (green << 8) | blue
}

/** Writes where the corners of a shape are: each is held in the space of a bone, or between several by weight. */
function place(
  vertices: Float32Array,
  { places, bones, placeCounts }: Shape,
  rig: readonly Bone[],
  own: Bone,
  moves: Float32Array | undefined,
): void {
  for (let corner = 0, i = 0; corner < vertices.length; corner += 4) {
    let x = 0
    let y = 0
    const end = i + (placeCounts ? placeCounts[corner / 4]! : 1)
    for (; i < end; i++) {
      const bone = bones ? rig[bones[i]!]! : own
      const right = places[i * 3]! + (moves ? moves[i * 2]! : 0)
      const up = places[i * 3 + 1]! + (moves ? moves[i * 2 + 1]! : 0)
      const weight = places[i * 3 + 2]!
      x += (bone.a * right + bone.c * up + bone.worldX) * weight
      y += (bone.b * right + bone.d * up + bone.worldY) * weight
    }
    vertices[corner] = x
    vertices[corner + 1] = y
  }
}
