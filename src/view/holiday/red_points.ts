import { claimable } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'

export const redPoints: RedPoints = {
  getHolidayWelfareRedPoint: claimable('FestivalWelfareData', ({ dailyData = [], taskData = [] }) =>
    [...dailyData, ...taskData].map(({ rwdData }) => rwdData),
  ),
}
