export { ActivityView } from './activity_view'
export { rowsOf } from './rows'
export { STANDING, StandingBar } from './standing_bar'
export { ThresholdPage, type Thresholds, topUp } from './threshold_page'
