import type { RewardList } from '../columns'

/** The balls after a trial battle: row 1 after a win, row 2 after a loss. */
export interface TrialBallsRow {
  /** Of the first, second and third ball, and of all at once. */
  price: RewardList
}
