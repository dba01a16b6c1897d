import type { RewardEntry, RewardList } from '../columns'

/** One cost, or a cost for each purchase in turn. */
export interface ConsumeRow {
  consumeDefs: RewardList | RewardEntry[][]
}
