import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import type { TimeWindow } from '../../tables/rows/limitedtimeactive'
import { zqx } from '../../zqx'
import { getCurDayAndSecond } from './clock'
import { twoDigits } from './durations'
import { getI18nValue } from './texts'

const rowOf = (id: number | string) => Config('limitedtimeactive')?.[id]

/** Some tables write days and seconds as texts. */
export const readDays = (days: readonly number[] = []) => days.map(Number)

export const readWindows = (windows: readonly TimeWindow[] = []): TimeWindow[] =>
  windows.map(({ start, endl }) => ({ start: Number(start), endl: Number(endl) }))

const windowsOf = (id: number | string) => readWindows(rowOf(id)?.startTime)
const daysOf = (id: number | string) => readDays(rowOf(id)?.opendays)

/** End of the window in which the activity is open now, else 0. */
export function getActOpenData(id: number | string) {
  const { day, second } = getCurDayAndSecond()
  if (!daysOf(id).includes(day)) return 0
  return windowsOf(id).find(({ start, endl }) => second >= start && second < endl)?.endl ?? 0
}

/** The first window when today is an open day, else 0. */
export function getActOpenAniEndData(id: number | string) {
  const [first] = windowsOf(id)
  return first && daysOf(id).includes(getCurDayAndSecond().day) ? [first.start, first.endl] : 0
}

/** The first window of the first open day, counted from today's midnight; 0 without one. */
export function getActOpenAniEndDayData(id: number | string) {
  const [first] = windowsOf(id)
  const [openDay] = daysOf(id)
  if (!first || openDay === undefined) return 0
  const wait = 86400 * ((openDay || 7) - (getCurDayAndSecond().day || 7))
  return [first.start + wait, first.endl + wait]
}

/** Hours and minutes of a second of the day; the end of the day is "24:00". */
export const getOneLimiTime = (second: number) =>
  `${twoDigits(Math.floor(second / 3600))}:${twoDigits(Math.floor((second % 3600) / 60))}`

export const getLimiTimeStrOnce = ({ start, endl }: TimeWindow) =>
  `${getOneLimiTime(start)}-${getOneLimiTime(endl)}`

export const getLimiTimeStr = (windows: TimeWindow[]) => windows.map(getLimiTimeStrOnce).join(', ')

// The same, moved by the hours that the game's constants give

export const getDaySecendStr = (second: number) => getOneLimiTime(second + 3600 * configNumber(10169))

export const formatTimeToStr = ({ start, endl }: TimeWindow) =>
  `${getDaySecendStr(start)}-${getDaySecendStr(endl)}`

export const getTimeArrStr = (windows: TimeWindow[]) => windows.map(formatTimeToStr).join(', ')

export const getOpenTime = (id: number | string) => getTimeArrStr(windowsOf(id))

/** The first window alone. */
export const getLimitActTimeTime = (id: number | string) => getTimeArrStr(windowsOf(id).slice(0, 1))

export const getActOpen = (activityId: number) => zqx.DataMgr.getDataInst('Active').isActivityOpen(activityId)

/** The tournament activity that is open now, 0 when none is. */
export const boolTourNowTimeState = () => [12, 13, 14, 15, 17].find(getActOpenData) ?? 0
export const booTourCheerTimeState = () => [12, 17].find(getActOpenData) ?? 0

/** Tells the player when an activity has closed. */
export function isEndAct(id: number | string) {
  const ended = !getActOpenData(id)
  if (ended) zqx.ViewMgr.showTips(getI18nValue(1001358))
  return ended
}
