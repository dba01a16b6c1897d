/*
 * Keeps a Bone for each entry of the data, sets them all from a pose's numbers and then lets the
 * constraints act on them in their order.
 */
import { Bone } from './bone'
import type { SkeletonData } from './data'
import { BoneNumber } from './pose'

/** The bones of one skeleton, standing as a pose says. */
export class Rig {
  readonly bones: readonly Bone[]
  private readonly moved: boolean[] = []

  constructor(private readonly data: SkeletonData) {
    const bones: Bone[] = []
    // Parents must come before their children in the data, or a child gets undefined as its
    // parent.
    for (const bone of data.bones) bones.push(new Bone(bone, bones[bone.parent]))
    this.bones = bones
  }

  stand(numbers: Float32Array): void {
    for (let i = 0; i < this.bones.length; i++) this.bones[i]!.stand(numbers, i * BoneNumber.count)
    for (const constraint of this.data.constraints) constraint.hold(this, numbers)
  }

  /** Lets all bones follow that hang on these. */
  follow(leaders: readonly number[], numbers: Float32Array): void {
    const { bones, moved } = this
    moved.fill(false, 0, bones.length)
    for (const leader of leaders) moved[leader] = true
    // As parents come first, one pass also reaches grandchildren; the leaders themselves are left
    // as they stand.
    for (let i = 0; i < bones.length; i++) {
      if (moved[i] || !moved[this.data.bones[i]!.parent]) continue
      moved[i] = true
      bones[i]!.stand(numbers, i * BoneNumber.count)
    }
  }
}
