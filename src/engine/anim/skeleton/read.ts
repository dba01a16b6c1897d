/*
 * Combines a skeleton file and its atlas text into one SkeletonData. The plan comes first, because
 * the later steps use it to turn names into indices and offsets; the skins must be ready before
 * the movements, which receive them. The rest values of bones, slots and constraints go into one
 * flat array of numbers, while structure such as parents and targets is kept in objects.
 */
import { readAtlas } from './atlas'
import type { Constraint } from './constraint'
import type { BoneData, Inherit, SkeletonData, SlotData } from './data'
import type { BoneFile, LikenessFile, ReachFile, SkeletonFile, SlotFile } from './file'
import { Likeness } from './likeness'
import { boneNumbers, colorNumbers, likenessShares, reachNumbers } from './numbers'
import { Plan } from './plan'
import { Reach } from './reach'
import { readMovement } from './read-movement'
import { readSkins } from './read-skins'

/** Puts a skeleton together from its description and the text of its atlas. The atlas's images may come later. */
export function readSkeleton(file: SkeletonFile, atlasText: string): SkeletonData {
  const { skeleton, bones = [], slots = [], ik = [], transform = [], animations = {} } = file
  const plan = new Plan(file)
  const atlas = readAtlas(atlasText)
  const skins = readSkins(file, plan, atlas)
  // The order matters: Rig reads bone i from i * BoneNumber.count, so the bones must start at 0.
  // Each constraint is given its own offset from the plan.
  const numbers = [
    ...bones.flatMap(boneNumbers),
    ...slots.flatMap((slot) => colorNumbers(slot.color)),
    ...ik.flatMap(reachNumbers),
    ...transform.flatMap(likenessShares),
  ]
  return {
    width: skeleton?.width ?? 0,
    height: skeleton?.height ?? 0,
    bones: bones.map((bone) => readBone(bone, plan)),
    slots: slots.map((slot) => readSlot(slot, plan)),
    constraints: readConstraints(ik, transform, plan),
    numbers: Float32Array.from(numbers),
    order: slots.map((_, i) => i),
    skins,
    movements: new Map(
      Object.entries(animations).map(([name, movement]) => [
        name,
        readMovement(name, movement, { plan, numbers, skins, events: file.events ?? {} }),
      ]),
    ),
    atlas,
  }
}

/**
 * Names that are not listed here fall back to 'normal' in readBone.
 */
const INHERIT: Record<string, Inherit> = {
  onlyTranslation: 'onlyTranslation',
  noRotationOrReflection: 'noRotationOrReflection',
  noScale: 'noScale',
  noScaleOrReflection: 'noScaleOrReflection',
}

function readBone({ name, parent = '', length = 0, transform, inherit }: BoneFile, plan: Plan): BoneData {
  // Parent -1 marks a bone without a known parent: Rig finds undefined at that index, so the bone
  // hangs on nothing.
  return {
    name,
    parent: plan.bones.get(parent) ?? -1,
    length,
    inherit: INHERIT[inherit ?? transform ?? ''] ?? 'normal',
  }
}

function readSlot({ name, bone, attachment, blend }: SlotFile, plan: Plan): SlotData {
  // A slot whose bone is unknown hangs on the first bone.
  return { name, bone: plan.bones.get(bone) ?? 0, shape: attachment, glows: blend === 'additive' }
}

/** In the order in which they are kept. One between bones that are not there is left out. */
function readConstraints(ik: ReachFile[], transform: LikenessFile[], plan: Plan): Constraint[] {
  const found: { order: number; constraint: Constraint }[] = []
  const add = (
    { name, order = 0, bones, target }: ReachFile | LikenessFile,
    make: (bones: number[], target: number) => Constraint,
  ) => {
    // Unknown bones drop out here, so a shorter list shows that one was missing: two found of
    // three named means no constraint.
    const indices = bones.flatMap((bone) => plan.bones.get(bone) ?? [])
    const goal = plan.bones.get(target)
    if (goal === undefined || indices.length < bones.length) console.warn(`Skeleton: "${name}" lacks a bone`)
    else found.push({ order, constraint: make(indices, goal) })
  }
  for (const file of ik) {
    const at = plan.reaches.get(file.name)!
    add(file, (bones, target) => new Reach(bones, target, at, file.uniform ?? false))
  }
  for (const file of transform) {
    const { rotation = 0, x = 0, y = 0, scaleX = 0, scaleY = 0, shearY = 0, local, relative } = file
    const extra = { rotation, x, y, scaleX, scaleY, shearY }
    const at = plan.likenesses.get(file.name)!
    add(file, (bones, target) => new Likeness(bones, target, at, extra, local ?? false, relative ?? false))
  }
  // The sort is stable, so with equal order, 0 unless given, ik constraints stay ahead of
  // transform ones, and each kind keeps its file order.
  return found.sort((a, b) => a.order - b.order).map(({ constraint }) => constraint)
}
