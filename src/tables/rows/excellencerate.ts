export interface ExcellenceRow {
  text1: string
}
