export interface GuideActionRow {
  id: number
}
