import type { RewardList } from '../columns'

/** What a donation to the guild costs and brings. */
export interface DonationRow {
  /** 1 ordinary, 2 advanced. */
  type: number
  /** Which of the day it is. */
  count: number
  consume: RewardList
  allianceExp: number
  active: number
  contribution: number
}
