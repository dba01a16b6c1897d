/** A grade of creature levels. */
export interface GradeRow {
  name: string
  color: number
  /** Experience that leads to the next one. */
  exp?: number
  qmexp: number
}
