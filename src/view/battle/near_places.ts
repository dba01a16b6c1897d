import { BOSS, BOSS_SCALE, FOE, OWN, type UnitRecord } from '../../entity/monster/battle_scene'
import { isGrown } from '../../entity/monster/rules'
import { imageOfSpecies } from '../../mgrs/code_base/figures'

type Row = [size: number, x: number, feet: number][]

/** How large up to three of a side are, and where their feet are in a window of the design's size, from left to right. */
export const NEAR: Record<number, Row[]> = {
  [FOE]: [
    [[460, 486, 500]],
    [
      [400, 206, 500],
      [400, 520, 452],
    ],
    [
      [330, 142, 420],
      [340, 352, 500],
      [330, 592, 420],
    ],
  ],
  [OWN]: [
    [[500, 226, 836]],
    [
      [440, 206, 836],
      [420, 532, 862],
    ],
    [
      [340, 140, 790],
      [370, 356, 862],
      [340, 604, 790],
    ],
  ],
}

/** One's own that stands alone before several: larger, its bar would lie on the eyes of the left foe. */
export const BEFORE_SEVERAL: Row[number] = [380, 226, 850]

/** A boss that stands alone, whoever stands opposite. */
export const TOWERING: Row[number] = [640, 420, 450]

/** How far down a foe's feet are, so that the marks over its head don't run into the bar of a boss. */
export const underBossBar = (size: number, feet: number) => Math.max(feet, 190 + 0.78 * size)

/** Opposite a larger team nobody else is larger, or would hide who stands there. */
export const BEFORE_MANY = 340

/** The side of a figure's picture in a full team. */
const PICTURE = 160
/** Who has grown fills the picture. */
const GROWN = 0.8

/** How much larger than in a full team a unit is whose picture has that size. */
export function nearness({ id, robType }: UnitRecord, size: number): number {
  const { scale = 100 } = imageOfSpecies(id) ?? {}
  return ((isGrown(id) ? GROWN : 1) * size) / PICTURE / (scale / 100) / (robType === BOSS ? BOSS_SCALE : 1)
}
