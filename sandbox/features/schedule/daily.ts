/*
 * Lists the limited-time events by row, with their weekdays and their windows in seconds of the
 * day.
 */
import type { TimeWindow } from '../../../src/tables/rows/limitedtimeactive'
import type { Tables } from '../../tables'

const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6]
/**
 * From 18 to 19 gives 64800 to 68400.
 */
const hours = (from: number, to: number): TimeWindow => ({ start: from * 3600, endl: to * 3600 })

/**
 * The windows serve both as startTime and as showtime.
 */
const event = (index: number, opendays: number[], ...windows: TimeWindow[]) => ({
  buttonid: 0,
  index,
  opendays,
  doubledays: [],
  startTime: windows,
  showtime: windows,
  doubletime: [],
  specialtime: [],
})

export const tables: Tables = {
  limitedtimeactive: {
    7: event(2, EVERY_DAY, hours(18, 19)),
    // The season of the league: sign-up from Monday, the last fight on Saturday.
    8: event(3, [1, 2, 3, 4, 5, 6], hours(0, 24)),
    9: event(4, [6], hours(20, 22)),
  },
}

export const placeholder = true
