import { globals, lang } from '../../global'
import { change13Timestamp, getServTime, zoneDate } from './clock'
import { type Digits, twoDigits } from './durations'

/** The calendar fields of a moment. */
export interface DateFields {
  Y: number
  Mo: Digits
  D: Digits
  H: Digits
  Mi: Digits
  S: Digits
}

function fieldsOf(date: Date, zeroFill: boolean): DateFields {
  const digits = zeroFill ? twoDigits : (value: number) => value
  return {
    Y: date.getUTCFullYear(),
    Mo: digits(date.getUTCMonth() + 1),
    D: digits(date.getUTCDate()),
    H: digits(date.getUTCHours()),
    Mi: digits(date.getUTCMinutes()),
    S: digits(date.getUTCSeconds()),
  }
}

/** A moment on the wall clock of a zone, by default the server's; now without a stamp. */
export const getDateByTimeStampByOffset = (stamp?: number | null, hours?: number, zeroFill = true) =>
  fieldsOf(zoneDate(stamp, hours), zeroFill)

export const getDateByTimeStamp = (stamp?: number | null, zeroFill?: boolean) =>
  getDateByTimeStampByOffset(stamp, undefined, zeroFill)

export const getDateByTimeStampByServOffset = getDateByTimeStamp

/** A moment on the device's own wall clock. */
export function _getDateByTimeStamp(stamp: number, zeroFill = true) {
  const date = new Date(change13Timestamp(stamp))
  date.setUTCMinutes(date.getUTCMinutes() - date.getTimezoneOffset())
  return fieldsOf(date, zeroFill)
}

/** "9:05 PM" and "09:05 AM": only the hours after noon lose their zero. */
function twelveHours(hour: number, rest: string) {
  const shown = hour === 0 ? 12 : hour > 12 ? hour - 12 : twoDigits(hour)
  return `${shown}${rest} ${hour < 12 ? 'AM' : 'PM'}`
}

/** Date and time in words; each part shows unless its flag is `false`. */
export function getDateByTimeString(
  stamp?: number | null,
  time?: unknown,
  seconds?: unknown,
  year?: unknown,
  month?: unknown,
  day?: unknown,
  twelveHour = false,
) {
  const { Y, Mo, D, H, Mi, S } = getDateByTimeStamp(stamp)
  const part = (flag: unknown, text: string) => (flag === false ? '' : text)
  const date = part(year, Y + lang.YEARS) + part(month, Mo + lang.MONTH) + part(day, D + lang.DateDay)
  const minutes = `:${Mi}${part(seconds, `:${S}`)}`
  return date + part(time, twelveHour ? twelveHours(Number(H), minutes) : H + minutes)
}

/** "2026-03-09 08:05", or with its seconds. */
export function getDateAndTime(stamp: number, seconds = false) {
  const { Y, Mo, D, H, Mi, S } = getDateByTimeStamp(stamp)
  return `${Y}-${Mo}-${D} ${H}:${Mi}${seconds ? `:${S}` : ''}`
}

const isEnglish = () => globals.LanguageIndex === 1

export function getYMDByTime(stamp?: number | null) {
  const { Y, Mo, D } = getDateByTimeStamp(stamp)
  return isEnglish() ? `${Mo}/${D}/${Y}` : `${Y}.${Mo}.${D}`
}

/** The first and the last day of an event. */
export const getSpanByTime = (start: number, end: number) => `${getYMDByTime(start)}-${getYMDByTime(end)}`

/** The same with the year first in every language. */
export function getYearFirstSpanByTime(start: number, end: number) {
  const days = [start, end].map((stamp) => getDateByTimeStamp(stamp))
  return days.map(({ Y, Mo, D }) => `${Y}/${Mo}/${D}`).join(' - ')
}

export function getMDByTime(stamp?: number | null, zeroFill = false, words = false) {
  const { Mo, D } = getDateByTimeStamp(stamp, zeroFill)
  return words && !isEnglish() ? Mo + lang.MONTH + D + lang.DateDay : `${Mo}.${D}`
}

export function getYMDByTimeString(stamp?: number | null, zeroFill?: boolean) {
  const { Y, Mo, D } = getDateByTimeStamp(stamp, zeroFill)
  return isEnglish() ? `${Y}.${Mo}.${D}` : Y + lang.YEARS + Mo + lang.MONTH + D + lang.DateDay
}

/** Whole days from one moment to another on the server's calendar. */
export function getDaysDiffAtTimeStamp(from: number, to: number) {
  const day = (stamp: number) => Math.floor(zoneDate(stamp).getTime() / 86400_000)
  return day(to) - day(from)
}

/** Whether a moment lies on the server's present day. */
export const isToday = (stamp?: number | null) =>
  !!stamp && getDaysDiffAtTimeStamp(stamp, getServTime()) === 0

/** The same for two dates as text. */
export const getDaysDiffAtDateStr = (from: string, to: string) =>
  Math.round((Date.parse(to) - Date.parse(from)) / 86400_000)
