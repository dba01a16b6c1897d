import type { Bone } from './bone'
import type { Constraint } from './constraint'
import { BoneNumber, shortTurn } from './pose'
import type { Rig } from './rig'

const DEGREE = Math.PI / 180

/** What a bone can take over from another. Their shares stand in a pose in this order. */
export const LIKENESS = ['rotation', 'x', 'y', 'scaleX', 'scaleY', 'shearY'] as const
type Part = (typeof LIKENESS)[number]
type Stand = Record<Part, number>

// Written anew for every constraint and bone.
const model = stand()
const own = stand()

function stand(): Stand {
  return { rotation: 0, x: 0, y: 0, scaleX: 1, scaleY: 1, shearY: 0 }
}

/** Lets bones take over how another bone stands, each part to its own share. */
export class Likeness implements Constraint {
  constructor(
    private readonly bones: readonly number[],
    private readonly target: number,
    /** Where its shares stand in a pose. */
    private readonly at: number,
    /** Added to what the target has. */
    private readonly extra: Stand,
    /** Compares the bones' own numbers instead of how they stand in the whole. */
    private readonly local: boolean,
    /** Adds the target's numbers instead of nearing them. */
    private readonly relative: boolean,
  ) {}

  hold(rig: Rig, numbers: Float32Array): void {
    const { at, bones, local } = this
    this.readModel(rig, numbers)
    for (const index of bones) {
      const bone = rig.bones[index]!
      const first = index * BoneNumber.count
      if (local) readOwn(own, numbers, first)
      else readWorld(own, bone)
      for (let i = 0; i < LIKENESS.length; i++) {
        const part = LIKENESS[i]!
        own[part] = this.taken(part, own[part], model[part], numbers[at + i]!)
        if (local) numbers[first + BoneNumber[part]] = own[part]
      }
      if (local) bone.stand(numbers, first)
      else setWorld(bone, own)
    }
    rig.follow(bones, numbers)
  }

  private readModel(rig: Rig, numbers: Float32Array): void {
    const { extra, local, target } = this
    const bone = rig.bones[target]!
    if (local) readOwn(model, numbers, target * BoneNumber.count)
    else readWorld(model, bone)
    for (const part of LIKENESS) model[part] += extra[part]
    if (local) return
    model.x = bone.a * extra.x + bone.c * extra.y + bone.worldX
    model.y = bone.b * extra.x + bone.d * extra.y + bone.worldY
  }

  private taken(part: Part, own: number, model: number, share: number): number {
    const isScale = part === 'scaleX' || part === 'scaleY'
    if (this.relative) return isScale ? own * (1 + (model - 1) * share) : own + model * share
    const isAngle = part === 'rotation' || part === 'shearY'
    return own + (isAngle ? shortTurn(model - own) : model - own) * share
  }
}

function readOwn(into: Stand, numbers: Float32Array, at: number): void {
  for (const part of LIKENESS) into[part] = numbers[at + BoneNumber[part]]!
}

function readWorld(into: Stand, { a, b, c, d, worldX, worldY }: Bone): void {
  into.rotation = Math.atan2(b, a) / DEGREE
  into.x = worldX
  into.y = worldY
  into.scaleX = Math.hypot(a, b)
  into.scaleY = Math.hypot(c, d)
  into.shearY = shortTurn(Math.atan2(d, c) / DEGREE - into.rotation - 90)
}

function setWorld(bone: Bone, { rotation, x, y, scaleX, scaleY, shearY }: Stand): void {
  const along = rotation * DEGREE
  const across = (rotation + 90 + shearY) * DEGREE
  bone.a = Math.cos(along) * scaleX
  bone.b = Math.sin(along) * scaleX
  bone.c = Math.cos(across) * scaleY
  bone.d = Math.sin(across) * scaleY
  bone.worldX = x
  bone.worldY = y
}
