export interface AnimationRow {
  type?: number
  path: string
}
