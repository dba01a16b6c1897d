import type { RewardList } from '../columns'

/** A level of VIP. */
export interface VipRow extends Record<Privilege, number> {
  /** Diamonds to be bought for it, in all. */
  recharge: number
  /** Its gift: the price, the former price and what it holds. */
  cost: RewardList
  orginal: number
  reward: RewardList
  sweeping?: number
  shol?: number[]
}

/** What a level allows; a row of `globalcount` may name one as its limit. */
export type Privilege =
  /** Hours of mining a day. */
  | 'stone'
  | 'gspellnum'
  /** Open cells of the market. */
  | 'buynum'
  /** Quick battles a day. */
  | 'fightimes'
  /** Boxes and balls that are stored while the trainer rests. */
  | 'saveitem'
  | 'savespell'
  | 'pktime'
  | 'speed'
  | 'jlpktime'
  /** Per cent more from the daily trips. */
  | 'richang'
  | 'buyfb'
  | 'ywbox'
  | 'ywmon'
  | 'ywboss'
