import { dayToSec } from '../../global'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { serverZone } from '../code_base/clock'

const GOAL_DAYS = 10432
const HOUR = 3600
const DAY = 86400

/** The seven-day goals last some days, counted from the beginning of the server's day on which they began. */
export function weekGoalsEnd(): number {
  const { createTime } = zqx.NewStore.getData('ActWeekGoals')
  if (!createTime) return 0
  const sinceMidnight = (((createTime + serverZone() * HOUR) % DAY) + DAY) % DAY
  return createTime - sinceMidnight + dayToSec(configNumber(GOAL_DAYS) || 7)
}

export function weekGoalsLast(): boolean {
  const end = weekGoalsEnd()
  return end > 0 && zqx.CodeBase.isTimeStampEffective(end)
}
