import type { RewardList } from '../columns'

/** What a win in the guild war earns: row 3 at a stronghold, row 4 at ruins. */
export interface WarWinRow {
  winreward: RewardList
}
