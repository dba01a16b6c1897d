/** The hatchery's prizes, by their items' ids. */
export interface LimitDrawRow {
  id: number
  num: number
  quality: number
  /** Its place among the prizes. */
  index: number
}
