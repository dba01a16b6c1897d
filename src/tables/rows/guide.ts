export interface GuideRow {
  id: number
}
