export interface GuideNodeRow {
  id: number
}
