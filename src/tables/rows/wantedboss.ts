import type { RewardList, TextColumn } from '../columns'

/** A bounty boss. */
export interface WantedBossRow extends TextColumn<'name'> {
  /** 0 to 10. */
  star: number
  cardid: number
  /** Of one fight. */
  reward: RewardList
  integral: number
}
