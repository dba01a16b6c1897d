/** Floors of the park's tower. */
export interface ParkFloorRow {
  id: number
}
