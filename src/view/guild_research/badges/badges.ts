import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { platePicture, stoneOf } from '../plate/plate'

/** A badge of a stone, and its place among the stone's badges. */
export interface Badge {
  stoneId: number
  badgeId: number
  index: number
}

export const LV = 1001195

export const badgeRows = (badgeId: number) =>
  Object.values(Config('allibadgelvup') ?? {}).filter(({ itemid }) => itemid === badgeId)

export const traitsOf = (stoneId: number) =>
  Object.values(Config('allibadgecharacter') ?? {}).filter(({ itemid }) => itemid === stoneId)

export function stoneName(stoneId: number): string {
  const [first] = traitsOf(stoneId)
  return first ? zqx.CodeBase.getConfigRealStr(first, 'name') : ''
}

/** That of its lowest badge. */
export function stoneLevel(stoneId: number): number {
  const levels = stoneOf(stoneId)?.badgeInfo.map(({ badgeLv }) => badgeLv) ?? []
  return levels.length > 0 ? Math.min(...levels) : 0
}

/** A badge's level as the store has it, with the rows of that level and the next. */
export function standingOf({ stoneId, badgeId }: Badge) {
  const level = stoneOf(stoneId)?.badgeInfo.find((badge) => badge.badgeId === badgeId)?.badgeLv ?? 0
  const [row, next] = [level, level + 1].map((lv) => badgeRows(badgeId).find((each) => each.level === lv))
  return { level, row, next, icon: row?.icon && platePicture(`ditu/huizhang/${row.icon}`) }
}
