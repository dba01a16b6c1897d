/** Row 10000 says how many names the columns have. */
export interface RandomNameRow {
  qFemalename: string | number
  qMalename: string | number
}
