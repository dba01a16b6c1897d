// The sign-in calendar: the activity's rows, each with the server's state at the same place.
import { ofKind } from '../../mgrs/code_base/activity_rows'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import type { Held } from '../../newReducer'
import type { Activity } from '../../protocol'

/** Of a day; a reward for a number of days has the first three. */
export const DayStatus = { ahead: 1, due: 2, done: 3, missed: 4 } as const

export const DAYS = 30
/** Kinds of rows. */
const [DAY, COUNT] = [1, 2]

export interface CalendarDay {
  cfg: RewardRow
  day: number
  status: number
  /** It is the missed day that can be made up now. */
  canAtt: boolean
}

export interface DayCount {
  cfg: RewardRow
  num: number
  status: number
}

export function calendarOf(
  rows: readonly RewardRow[],
  { sign = [], totalSign = [] }: Held<Partial<Activity.MsgActDailySignInfoRsp>>,
) {
  const next = sign.find(({ status }) => status === DayStatus.due || status === DayStatus.missed)
  const days = ofKind(rows, DAY).flatMap((cfg): CalendarDay[] => {
    const state = sign[cfg.key - 1]
    return state ? [{ cfg, ...state, canAtt: state === next && state.status === DayStatus.missed }] : []
  })
  const counts = ofKind(rows, COUNT).flatMap((cfg): DayCount[] => {
    const num = cfg.key - DAYS
    const state = totalSign[num - 1]
    return state ? [{ cfg, num, status: state.status }] : []
  })
  return { days, counts, signed: days.filter(({ status }) => status === DayStatus.done).length }
}

/** What each day fills of a bar beyond its share. */
const LEAD = 6.5

/** The filled share of a bar of that width. */
export const barShare = (signed: number, width: number) =>
  Math.min(1, signed / DAYS + (LEAD * signed) / width)
