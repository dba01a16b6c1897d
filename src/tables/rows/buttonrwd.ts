/** Functions whose opening is announced. */
export interface ButtonRewardRow {
  id: number
}
