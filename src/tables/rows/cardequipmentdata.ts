/** An extra line of creature equipment. */
export interface ExtraLineRow {
  num: [lowest: number, highest: number]
  /** 1: the value counts per ten thousand. */
  percentage?: number
}
