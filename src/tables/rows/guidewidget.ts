/** What something that a guide shows keeps to in a window of another size: the middle, or edges. */
export interface GuideWidgetRow {
  id: number
  horizontal?: number
  left?: number
  right?: number
  vertical?: number
  bottom?: number
  top?: number
}
