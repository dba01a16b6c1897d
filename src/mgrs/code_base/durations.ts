import { lang } from '../../global'
import { getCountDownByTimeStamp } from './clock'

/** A number that may have got a leading zero. */
export type Digits = number | string

/** Days, hours, minutes and seconds. */
export interface Duration {
  D: number
  H: Digits
  M: Digits
  S: Digits
}

export const twoDigits = (value: number): Digits => (value < 10 ? `0${value}` : value)

/** Splits seconds, by default with leading zeros; `fold` counts the days as hours. */
export function transformSecondToData(seconds?: number, zeroFill = true, fold = false): Duration | undefined {
  if (!seconds) return undefined
  const days = Math.floor(seconds / 86400)
  const digits = zeroFill ? twoDigits : (value: number) => value
  return {
    D: fold ? 0 : days,
    H: digits(Math.floor((seconds % 86400) / 3600) + (fold ? 24 * days : 0)),
    M: digits(Math.floor((seconds % 3600) / 60)),
    S: digits(Math.floor(seconds % 60)),
  }
}

/** The part with its unit, nothing when it is 0. */
const unit = (value: Digits, word: string) => (Number(value) > 0 ? value + word : '')

/** "1天01:01:01", without the parts before the minutes that are 0. */
export function getTimeDownStrAtSecond(seconds?: number, zeroFill?: boolean, fold?: boolean) {
  const time = transformSecondToData(seconds, zeroFill, fold)
  if (!time) return '00:00'
  return `${unit(time.D, lang.Day)}${unit(time.H, ':')}${time.M}:${time.S}`
}

export const getTimeDownStrAtTimeStamp = (stamp: number, zeroFill?: boolean, fold?: boolean) =>
  getTimeDownStrAtSecond(getCountDownByTimeStamp(stamp), zeroFill, fold)

/** Days, hours and minutes, all three always. */
export function getSecondToByTimeString(seconds?: number) {
  const time = transformSecondToData(seconds, false)
  return time && seconds! > 0 ? `${time.D}${lang.Day}${time.H}${lang.HOUR}${time.M}${lang.MINUTE}` : ''
}

/** The parts that are not 0, and always the seconds unless they are not wanted. */
export function getTimeToChinese(
  seconds?: number,
  zeroFill?: boolean,
  noSeconds = false,
  otherUnits = false,
  fold?: boolean,
) {
  const time = transformSecondToData(seconds, zeroFill, fold)
  if (!time) return `0${lang.Second}`
  return (
    unit(time.D, lang.Day) +
    unit(time.H, otherUnits ? lang.HOUR : lang.TimeHour) +
    unit(time.M, otherUnits ? lang.Minute : lang.MINUTE) +
    (noSeconds ? '' : time.S + lang.Second)
  )
}

export const getTimeDownToChinese = (stamp: number, ...options: [zeroFill?: boolean, noSeconds?: boolean]) =>
  getTimeToChinese(getCountDownByTimeStamp(stamp), ...options)

/** The parts above 0; only `false` leaves out the seconds. */
export function getSecondTByTimeString(seconds?: number, withSeconds?: unknown) {
  const time = transformSecondToData(seconds)
  if (!time) return ''
  return (
    unit(time.D, lang.Day) +
    unit(time.H, lang.TimeHour) +
    unit(time.M, lang.MINUTE) +
    (withSeconds === false ? '' : unit(time.S, lang.Second))
  )
}

/** The seconds part alone. */
export function getSecondTByTime(seconds?: number) {
  const time = transformSecondToData(seconds)
  return time ? unit(time.S, lang.Second) || 0 : ''
}

export const getDayToByTimeString = (seconds?: number) => transformSecondToData(seconds)?.D ?? ''

/** "25:01:01"; with the flag minutes and seconds only. */
export function getStringBySecond(seconds?: number, minutesOnly = false) {
  const time = transformSecondToData(seconds, true, true)
  if (!time) return false
  return minutesOnly ? `${time.M}:${time.S}` : `${time.H}:${time.M}:${time.S}`
}

export function getOne1LimiTime(seconds?: number) {
  const time = transformSecondToData(seconds)
  return time ? `${time.M}:${time.S}` : '00:00'
}

export function getOne3LimiTime(seconds?: number) {
  const time = transformSecondToData(seconds)
  return time ? `${time.H}:${time.M}:${time.S}` : '00:00:00'
}

/** How long somebody has been offline; 0 is online. */
export function setOffStr(seconds: number) {
  if (!seconds) return lang.OnLine
  const days = Math.floor(seconds / 86400)
  if (days >= 7) return `${lang.OffLine}${lang.Big}7${lang.Day}`
  if (days > 0) return `${lang.OffLine}${days}${lang.Day}`
  const hours = Math.floor(seconds / 3600)
  return lang.OffLine + (hours > 0 ? hours + lang.TimeHour : Math.floor(seconds / 60) + lang.MINUTE)
}
