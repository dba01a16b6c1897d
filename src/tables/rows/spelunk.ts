/** The floors of the cave. */
export interface CaveFloorRow {
  map: number
  monsterborn: [x: number, y: number]
  door: [x: number, y: number]
}
