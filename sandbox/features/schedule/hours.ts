import { DAY, secondOfDay, weekday } from '../../clock'
import { type Rows, tables } from '../../tables'

/** A row of `limitedtimeactive` for the same seconds of every day. */
export function everyDay(start: number, endl = DAY): Rows['limitedtimeactive'] {
  return { opendays: [0, 1, 2, 3, 4, 5, 6], startTime: [{ start, endl }], showtime: [{ start, endl }] }
}

/** Whether one can take part in that row's event now. */
export function isOn(row: number): boolean {
  const { opendays = [], startTime = [] } = tables.limitedtimeactive[row] ?? {}
  const second = secondOfDay()
  return opendays.includes(weekday()) && startTime.some(({ start, endl }) => second >= start && second < endl)
}
