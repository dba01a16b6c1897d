import type { TimeWindow } from '../../../src/tables/rows/limitedtimeactive'
import { DAY, HOUR, MINUTE, secondOfDay, weekday } from '../../clock'
import { tables } from '../../tables'

export const hours = (from: number, to: number): TimeWindow => ({ start: from * HOUR, endl: to * HOUR })

/** From that minute of the day, until midnight unless told. */
export const minutes = (from: number, to = DAY / MINUTE): TimeWindow => ({
  start: from * MINUTE,
  endl: to * MINUTE,
})

/** A row of `limitedtimeactive`. */
export const everyDay = (...windows: TimeWindow[]) => ({
  opendays: [0, 1, 2, 3, 4, 5, 6],
  startTime: windows,
  showtime: windows,
})

/** The same for one weekday; Sunday is 0. */
export const allDay = (day: number) => ({ opendays: [day], startTime: [hours(0, 24)] })

/** Whether one can take part in that row's event now. */
export function isOn(row: number): boolean {
  const { opendays = [], startTime = [] } = tables.limitedtimeactive[row] ?? {}
  const second = secondOfDay()
  return opendays.includes(weekday()) && startTime.some(({ start, endl }) => second >= start && second < endl)
}
