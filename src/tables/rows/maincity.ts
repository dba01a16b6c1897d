/** One level of a building of the city. */
export interface MainCityRow {
  buildid: number
  lv: number
  /** Seconds that building the next level takes. */
  lvcd: number
}
