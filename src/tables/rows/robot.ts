/** Opponents that no player stands behind, and the groups that they come in. */
export interface RobotRow {
  name: string
  head: string
  power: number
  lv: number
}
