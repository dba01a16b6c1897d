import type { RewardList } from '../columns'

export interface AwakeningRow {
  cardid: number
  awaken: number
  needstar: number
  consumes?: RewardList
  samename?: number
}
