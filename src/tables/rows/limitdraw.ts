/** The hatchery's prizes, by their items' ids. */
export interface LimitDrawRow {
  num: number
  quality: number
  /** Its place among the prizes. */
  index: number
}
