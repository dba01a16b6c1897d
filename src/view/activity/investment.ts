import { ofKind } from '../../mgrs/code_base/activity_rows'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'

const DAY = 86_400
const TIER = 2
const SHOWCASE = -1

/** What the rows say of the player's tier; `start` and `end` are those of the show window. */
export function termsOf(
  rows: readonly RewardRow[],
  investType: number | undefined,
  start: number,
  end: number,
) {
  const tiers = ofKind(rows, TIER).filter(({ cond }) => Number(cond[1]) === investType)
  const days = Number(tiers[0]?.cond[3]) || 0
  return {
    /** What has to be paid before one can invest. */
    need: Number(tiers.at(-1)?.cond[2]) || 0,
    showcase: rows.findLast(({ cond }) => Number(cond[1]) === SHOWCASE)?.reward,
    investing: [start, start + DAY * (days - 1)] as const,
    claiming: [start + DAY * days, end] as const,
  }
}
