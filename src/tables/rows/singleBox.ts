/** Kind 1 opens with a key. */
export interface SingleBoxRow {
  icon: string
  type: number
}
