import type { BoneFile, LikenessKey, ReachKey } from './file'

// What descriptions say, as the numbers of a pose.

/** In the order of `BoneNumber`. */
export function boneNumbers(bone: BoneFile): number[] {
  const { x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, shearX = 0, shearY = 0 } = bone
  return [x, y, rotation, scaleX, scaleY, shearX, shearY]
}

/** Red, green, blue and alpha, 0 to 1, of "RRGGBBAA" or "RRGGBB". */
export function colorNumbers(text = 'ffffffff'): number[] {
  return [0, 2, 4, 6].map((at) => Number.parseInt(text.slice(at, at + 2) || 'ff', 16) / 255)
}

/** In the order of `ReachNumber`. */
export function reachNumbers(key: ReachKey): number[] {
  const { mix = 1, softness = 0, bendPositive = true, compress = false, stretch = false } = key
  return [mix, softness, bendPositive ? 1 : -1, Number(compress), Number(stretch)]
}

/** In the order of `LIKENESS`. */
export function likenessShares(key: LikenessKey): number[] {
  const x = key.mixX ?? key.translateMix ?? 1
  const scaleX = key.mixScaleX ?? key.scaleMix ?? 1
  return [
    key.mixRotate ?? key.rotateMix ?? 1,
    x,
    key.mixY ?? x,
    scaleX,
    key.mixScaleY ?? scaleX,
    key.mixShearY ?? key.shearMix ?? 1,
  ]
}
