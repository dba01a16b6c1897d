import type { RewardList, TextColumn } from '../columns'

/** The weekly tasks of the brannock trial. */
export interface TrialTaskRow extends TextColumn<'des'> {
  /** One of type 3 is done or not, whatever its `param`. */
  type: number
  param: number
  reward: RewardList
}
