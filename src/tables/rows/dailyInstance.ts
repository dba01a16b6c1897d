import type { RewardList } from '../columns'

/** A stage of the daily copies, with its rewards for each level of VIP. */
export interface DailyInstanceRow {
  id: number
  /** 1 to 5. */
  type: number
  /** 1 to 3. */
  difficulty: number
  power: number
  /** From this level of VIP on it can be swept. */
  viplv: number
  [rewards: `vip${number}`]: RewardList
}
