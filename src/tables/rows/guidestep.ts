export interface GuideStepRow {
  id: number
}
