/** The published JSON form of skeletons; what is absent has its default. Both the older and the newer names of fields. */
export interface SkeletonFile {
  /**
   * The whole part of `spine` decides how curves are read: "3.8" gives 3 and so shares, "4.1"
   * gives 4 and so seconds and units. Without it the number is NaN and curves are taken as shares.
   */
  skeleton?: { spine?: string; width?: number; height?: number }
  /**
   * The place in this list is the bone's index, from which the place of its numbers in a pose is
   * counted.
   */
  bones?: BoneFile[]
  slots?: SlotFile[]
  ik?: ReachFile[]
  transform?: LikenessFile[]
  skins?: SkinFile[] | Record<string, SkinFile['attachments']>
  events?: Record<string, EventFile>
  animations?: Record<string, MovementFile>
}

export interface BoneFile {
  name: string
  parent?: string
  length?: number
  x?: number
  y?: number
  rotation?: number
  scaleX?: number
  scaleY?: number
  shearX?: number
  shearY?: number
  transform?: string
  inherit?: string
}

export interface SlotFile {
  name: string
  bone: string
  color?: string
  attachment?: string
  blend?: string
}

interface ConstraintFile {
  name: string
  order?: number
  bones: string[]
  target: string
}

export interface ReachFile extends ConstraintFile, ReachKey {
  uniform?: boolean
}

export interface ReachKey extends Key {
  mix?: number
  softness?: number
  /**
   * Becomes 1 or -1 in a pose, and 1 when absent.
   */
  bendPositive?: boolean
  compress?: boolean
  stretch?: boolean
}

export interface LikenessFile extends ConstraintFile, LikenessKey {
  rotation?: number
  x?: number
  y?: number
  scaleX?: number
  scaleY?: number
  shearY?: number
  local?: boolean
  relative?: boolean
}

export interface LikenessKey extends Key {
  rotateMix?: number
  translateMix?: number
  scaleMix?: number
  shearMix?: number
  mixRotate?: number
  mixX?: number
  /**
   * When absent, the share for x holds for y too, whether that came from `mixX` or `translateMix`.
   */
  mixY?: number
  mixScaleX?: number
  mixScaleY?: number
  mixShearY?: number
}

export interface SkinFile {
  name: string
  /** By slot, then by name. */
  attachments?: Record<string, Record<string, AttachmentFile>>
}

export interface AttachmentFile {
  type?: string
  name?: string
  path?: string
  color?: string
  x?: number
  y?: number
  rotation?: number
  scaleX?: number
  scaleY?: number
  width?: number
  height?: number
  uvs?: number[]
  triangles?: number[]
  vertices?: number[]
  parent?: string
  skin?: string
  deform?: boolean
  timelines?: boolean
}

export interface EventFile {
  int?: number
  float?: number
  string?: string
}

export interface Key {
  time?: number
  /**
   * A lone number is the first of four shares, with the others in `c2` to `c4`. A list for several
   * values holds four numbers for each in turn.
   */
  curve?: 'stepped' | number | number[]
  c2?: number
  c3?: number
  c4?: number
}

export interface BoneKey extends Key {
  angle?: number
  /**
   * When absent it counts as 0 for turns and distances, but as 1 for scales and alpha.
   */
  value?: number
  x?: number
  y?: number
}

export interface SlotKey extends Key {
  name?: string | null
  color?: string
  /**
   * Read when `color` is absent.
   */
  light?: string
  value?: number
}

export interface DeformKey extends Key {
  /**
   * Counts single numbers, not pairs: 4 leaves the first two places unmoved.
   */
  offset?: number
  vertices?: number[]
}

export interface MovementFile {
  bones?: Record<string, Record<string, BoneKey[]>>
  slots?: Record<string, Record<string, SlotKey[]>>
  ik?: Record<string, ReachKey[]>
  transform?: Record<string, LikenessKey[]>
  /** By skin, slot and name. */
  deform?: Record<string, Record<string, Record<string, DeformKey[]>>>
  attachments?: Record<string, Record<string, Record<string, { deform?: DeformKey[] }>>>
  /**
   * An entry without offsets puts the slots back in the order of their list.
   */
  drawOrder?: { time?: number; offsets?: { slot: string; offset: number }[] }[]
  events?: (EventFile & { time?: number; name: string })[]
}
