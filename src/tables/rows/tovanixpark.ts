/** Floors of the park's tower. */
export interface ParkFloorRow {
  id: number
  /** Tickets for a run, and for ten. */
  cost: number[]
  /** One entry for each prize cell; the cell glows when its third value is 1. */
  reward: number[][]
}
