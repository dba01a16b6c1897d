import { Config } from '../../../tables'
import type { TimedActivityRow, TimeWindow } from '../../../tables/rows/limitedtimeactive'
import { zqx } from '../../../zqx'
import { readDays, readWindows } from '../../code_base/timed_activities'

/** A window in server time. */
export interface WindowStatus {
  timeS: number
  timeE: number
  inside: boolean
}

/** A daily activity that can be seen now. */
export interface Scheduled {
  cfg: TimedActivityRow
  startTime: number
  /** Its red point while it is open. */
  red?: boolean | number
}

type RowOrId = TimedActivityRow | number | string

const first = (windows: TimeWindow[]) =>
  windows.reduce((earliest, window) => (window.start < earliest.start ? window : earliest))

/** The window of now, else the day's first, on the next day that has one. */
export function getLimitActTime(
  rowOrId: RowOrId,
  windowField: 'startTime' | 'showtime' | 'doubletime' | 'specialtime',
  daysField: 'opendays' | 'doubledays',
) {
  if (!rowOrId) {
    console.error('getLimitActTime error: 参数错误', rowOrId, windowField, daysField)
    return null
  }
  const row = typeof rowOrId === 'object' ? rowOrId : Config('limitedtimeactive')?.[rowOrId]
  const windows = readWindows(row?.[windowField])
  const days = readDays(row?.[daysField])
  if (!windows.length || !days.length) return null

  const { day, second } = zqx.CodeBase.getCurDayAndSecond()
  if (days.includes(day)) {
    const current = windows.find(({ start, endl }) => start <= second && second < endl)
    return { ...(current ?? first(windows)), day }
  }
  const wait = Math.min(...days.map((open) => (open - day + 7) % 7))
  const { start, endl } = first(windows)
  return { start: start + wait * 86400, endl: endl + wait * 86400, day: (day + wait) % 7 }
}

export function getLimitActTimeStatus(window?: TimeWindow | null): WindowStatus | undefined {
  if (!window) return undefined
  const timeS = zqx.CodeBase.curSecondToTimestamp(window.start)
  const timeE = zqx.CodeBase.curSecondToTimestamp(window.endl)
  const now = zqx.CodeBase.getServTime()
  return { timeS, timeE, inside: timeS <= now && now <= timeE }
}

export const getLimitActOpen = (row: RowOrId) =>
  getLimitActTimeStatus(getLimitActTime(row, 'startTime', 'opendays'))
export const getLimitActShow = (row: RowOrId) =>
  getLimitActTimeStatus(getLimitActTime(row, 'showtime', 'opendays'))
export const getLimitActDouble = (row: RowOrId) =>
  getLimitActTimeStatus(getLimitActTime(row, 'doubletime', 'doubledays'))
export const getLimitActBubble = (row: RowOrId) =>
  getLimitActTimeStatus(getLimitActTime(row, 'specialtime', 'opendays'))

function schedule(cfg: TimedActivityRow): Scheduled | undefined {
  const { buttonid } = cfg
  const open = buttonid ? getLimitActOpen(cfg) : undefined
  if (!buttonid || !open || !Config('buttonsort')?.[buttonid] || !zqx.CodeBase.isBtnOpen(buttonid))
    return undefined
  if (open.inside) return { cfg, startTime: open.timeS, red: zqx.RPMgr.check(buttonid) }
  return getLimitActShow(cfg)?.inside ? { cfg, startTime: open.timeS } : undefined
}

/** The daily activities of now: those with a red point first, then the latest. */
export function getSortLimitCfgs() {
  const insides = Object.values(Config('limitedtimeactive') ?? {})
    .map(schedule)
    .filter((entry) => entry !== undefined)
    .sort(
      (a, b) =>
        Number(!!b.red) - Number(!!a.red) ||
        b.startTime - a.startTime ||
        (b.cfg.index ?? 0) - (a.cfg.index ?? 0),
    )
  return { insides }
}

export const getOpenLimitActCfgs = () => getSortLimitCfgs().insides

/** These give a tip only while their rewards are doubled. */
const doubledOnly = [3, 6]

export const getOpenLimitActTipsCfgs = () =>
  getOpenLimitActCfgs().filter(
    ({ cfg, red }) => red && (!doubledOnly.includes(cfg.id) || getLimitActDouble(cfg)?.inside),
  )

export const getOpenLimitActBubbleCfgs = () =>
  getOpenLimitActTipsCfgs().filter(({ cfg }) => getLimitActBubble(cfg)?.inside)
