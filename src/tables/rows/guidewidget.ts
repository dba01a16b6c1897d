export interface GuideWidgetRow {
  id: number
}
