import { settings } from '../../config'
import { zqx } from '../../zqx'

const HOUR = 3600_000

/** Hours between UTC and the server's wall clock. */
export const serverZone = () => zqx.TimeMgr?.getServTimeZone() ?? (settings.TimeZone || -7)

/** The device clock in milliseconds, and in seconds. */
export const getCurTimestamp = () => Date.now()
export const getCurTime = () => Date.now() / 1000

/** The server clock in seconds with fraction; the device clock until the first heartbeat. */
export const getServTimes = () => zqx.TimeMgr?.getServTimes() || getCurTime()
export const getServTimes13 = () => Math.floor(getServTimes() * 1000)

/** The server clock in whole seconds. */
export const getServTime = () => Math.floor(getServTimes())

/** Seconds left until a time stamp, 0 when it has passed. */
export const getCountDownByTimeStamp = (stamp: number) => Math.max(stamp - getServTime(), 0) || 0
export const isTimeStampEffective = (stamp: number) => getCountDownByTimeStamp(stamp) > 0

/** A stamp in seconds or milliseconds as milliseconds. */
export function change13Timestamp(stamp: number) {
  const whole = Math.floor(Math.abs(stamp))
  return whole < 1e12 ? whole * 1000 : whole
}

/** The moment whose UTC fields are the wall clock of a zone; now by the server clock without a stamp. */
export const zoneDate = (stamp?: number | null, hours = serverZone()) =>
  new Date((stamp ? change13Timestamp(stamp) : getServTimes13()) + hours * HOUR)

/** The server's wall clock; read its UTC fields. */
export const getCurDate = () => zoneDate(getServTime())

/** The server's weekday (Sunday 0) and second of the day. */
export function getCurDayAndSecond() {
  const date = getCurDate()
  return {
    day: date.getUTCDay(),
    second: date.getUTCHours() * 3600 + date.getUTCMinutes() * 60 + date.getUTCSeconds(),
  }
}

/** Seconds since midnight of the server's day. */
export const getPreSeconds = () => getCurDayAndSecond().second

/** The stamp of a second of the server's day. */
export const curSecondToTimestamp = (second: number) => getServTime() - getPreSeconds() + second

// Stamps that are shifted, so that the device's own calendar shows the wall clock of a zone for them

/** In milliseconds; now without a stamp. */
export function checkTimestampByOffset13(stamp?: number | null, hours = 0) {
  const wall = zoneDate(stamp, hours).toISOString()
  // Without its "Z" the text is read as local time, with the summer time of that day.
  return Date.parse(wall.slice(0, -1))
}

/** Now, in seconds. */
export const getTimestampByOffset = (hours?: number) =>
  Math.floor(checkTimestampByOffset13(null, hours) / 1000)
export const getTimestampByServOffset = () => getTimestampByOffset(serverZone())
