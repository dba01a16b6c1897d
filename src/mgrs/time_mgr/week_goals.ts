import { dayToSec } from '../../global'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { serverZone } from '../code_base/clock'

const GOAL_DAYS = 10432
const HOUR = 3600
const DAY = 86400

/** The seven-day goals last some days, counted from the beginning of the server's day on which they began. */
export function weekGoalsLast(): boolean {
  const { createTime } = zqx.NewStore.getData('ActWeekGoals')
  if (!createTime) return false
  const sinceMidnight = (((createTime + serverZone() * HOUR) % DAY) + DAY) % DAY
  return zqx.CodeBase.isTimeStampEffective(
    createTime - sinceMidnight + dayToSec(configNumber(GOAL_DAYS) || 7),
  )
}
