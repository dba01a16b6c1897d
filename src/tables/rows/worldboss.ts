/** The creatures that take turns as the world boss. */
export interface WorldBossRow {
  lv: number
}
