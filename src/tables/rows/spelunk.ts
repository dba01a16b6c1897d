/** The floors of the cave. */
export interface CaveFloorRow {
  id: number
  map: number
  /** In pixels of the map. */
  monsterborn?: readonly [x: number, y: number]
  door: readonly [x: number, y: number]
  /** The guardian's species. */
  bossid: number
  /** Rows of `reward`: what a win brings, and what the box holds where there is one. */
  reward: number[]
  orderreward?: number
  /** The first is the row of `consume` for another buff. */
  cost: number[]
  /** A team's power. */
  recommend: number
}
