import type { RewardList } from '../columns'

export interface BuildingLevelRow {
  type: number
  level: number
  /** The price of the next level. */
  expend: RewardList
  everyday: number
  capacity: number
  yield: RewardList
  /** Minutes that one yield takes. */
  time: number[]
}
