/** A level of the travel agency. */
export interface AgencyRow {
  vip: number
  /** The progress that completes it. */
  num: number
  /** The item comes first. */
  reward: number[]
}
