export { ActivityView } from './activity_view'
export {
  layout as offerLayout,
  limitActivities_dailyRecharge_shop_unit,
  type Offer,
} from './limitActivities_dailyRecharge_shop_unit'
export { PrizeCreature } from './prize_creature'
export { askRanking, storedRanking, windowOf } from './ranking_page'
export { rowsOf } from './rows'
export { STANDING, StandingBar } from './standing_bar'
export { ThresholdPage, type Thresholds } from './threshold_page'
