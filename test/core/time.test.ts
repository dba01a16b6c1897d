import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { globals, lang } from '../../src/global'
import {
  change13Timestamp,
  checkTimestampByOffset13,
  getCountDownByTimeStamp,
  getServTime,
  getTimestampByServOffset,
} from '../../src/mgrs/code_base/clock'
import {
  _getDateByTimeStamp,
  getDateAndTime,
  getDateByTimeStamp,
  getDateByTimeString,
  getYMDByTime,
} from '../../src/mgrs/code_base/dates'
import * as durations from '../../src/mgrs/code_base/durations'
import * as activities from '../../src/mgrs/code_base/timed_activities'
import { useManagers, useTables } from './world'

/** 2023-11-14 22:13:20 UTC, a Tuesday. */
const STAMP = 1700000000

function setClock(stamp: number, zone: number) {
  useManagers({ TimeMgr: { getServTimes: () => stamp, getServTimeZone: () => zone } })
}

beforeEach(() => {
  const words = { Day: '天', HOUR: '时', TimeHour: '小时', Minute: '分钟', MINUTE: '分', Second: '秒' }
  Object.assign(lang, words, { YEARS: '年', MONTH: '月', DateDay: '日' })
  setClock(STAMP, -7)
})

it.each([
  [durations.getTimeDownStrAtSecond(0), '00:00'],
  [durations.getTimeDownStrAtSecond(59), '00:59'],
  [durations.getTimeDownStrAtSecond(3600), '01:00:00'],
  [durations.getTimeDownStrAtSecond(90061, true, true), '25:01:01'],
  [durations.getStringBySecond(0), false],
  [durations.getStringBySecond(5), '00:00:05'],
  [durations.getStringBySecond(90061), '25:01:01'],
  [durations.getStringBySecond(3700, true), '01:40'],
])('writes a duration as %s', (text, expected) => {
  expect(text).toBe(expected)
})

it('writes durations in words', () => {
  const { getSecondToByTimeString, getSecondTByTimeString, getTimeDownStrAtSecond, getTimeToChinese } =
    durations
  expect(getTimeDownStrAtSecond(90061)).toBe('1天01:01:01')
  expect(getTimeToChinese(30)).toBe('30秒')
  expect(getTimeToChinese(30, true, true)).toBe('')
  expect(getTimeToChinese(0, true, true)).toBe('0秒')
  expect(getTimeToChinese(3660, false, true, true)).toBe('1时1分钟')
  expect(getSecondToByTimeString(61)).toBe('0天0时1分')
  expect(getSecondTByTimeString(3661, false)).toBe('01小时01分')
})

describe('dates', () => {
  afterEach(() => {
    globals.LanguageIndex = 0
    vi.unstubAllEnvs()
  })

  it.each(['UTC', 'Asia/Shanghai', 'America/Los_Angeles'])(
    "are the server's, also on a device in %s",
    (zone) => {
      vi.stubEnv('TZ', zone)
      expect(getDateByTimeStamp(STAMP)).toEqual({ Y: 2023, Mo: 11, D: 14, H: 15, Mi: 13, S: 20 })
      expect(getDateByTimeStamp(STAMP * 1000)).toEqual(getDateByTimeStamp())
    },
  )

  it("can be the device's", () => {
    vi.stubEnv('TZ', 'Asia/Kolkata')
    expect(_getDateByTimeStamp(STAMP)).toEqual({ Y: 2023, Mo: 11, D: 15, H: '03', Mi: 43, S: 20 })
  })

  it('are written as the language does', () => {
    expect(getYMDByTime(0)).toBe('2023.11.14')
    globals.LanguageIndex = 1
    expect(getYMDByTime(STAMP)).toBe('11/14/2023')
    expect(getDateByTimeString(STAMP, false)).toBe('2023年11月14日')
    expect([getDateAndTime(STAMP), getDateAndTime(STAMP, true)]).toEqual([
      '2023-11-14 15:13',
      '2023-11-14 15:13:20',
    ])
  })

  it.each([
    [0, '12:05 AM'],
    [9, '09:05 AM'],
    [12, '12:05 PM'],
    [21, '9:05 PM'],
  ])('show hour %d of the half-day clock as %s', (hour, text) => {
    setClock(hour * 3600 + 300, 0)
    expect(getDateByTimeString(0, true, false, false, false, false, true)).toBe(text)
  })
})

it("counts down by the server clock, and by the device's before the first heartbeat", () => {
  expect([getCountDownByTimeStamp(STAMP + 5), getCountDownByTimeStamp(STAMP - 5)]).toEqual([5, 0])
  useManagers({ TimeMgr: { getServTimes: () => undefined } })
  expect(Math.abs(getServTime() - Date.now() / 1000)).toBeLessThan(2)
  expect([change13Timestamp(STAMP), change13Timestamp(STAMP * 1000)]).toEqual([STAMP * 1000, STAMP * 1000])
})

describe('an activity on Mondays and Wednesdays from 12:00 to 13:00', () => {
  /** Midnight in the server's zone. */
  const MONDAY = Date.UTC(2023, 10, 13, 7) / 1000
  beforeEach(() => {
    useTables({ limitedtimeactive: { 6: { opendays: [1, 3], startTime: [{ start: 43200, endl: 46800 }] } } })
  })

  it.each([
    ['Monday 12:30', 0, 45000, 46800],
    ['Monday 13:00', 0, 46800, 0],
    ['Tuesday 12:30', 1, 45000, 0],
  ])('%s', (_, day, second, end) => {
    setClock(MONDAY + day * 86400 + second, -7)
    expect(activities.getActOpenData(6)).toBe(end)
  })

  it('counts its first window from any day', () => {
    setClock(MONDAY + 2 * 86400, -7)
    expect(activities.getActOpenAniEndDayData(6)).toEqual([43200 - 172800, 46800 - 172800])
    expect(activities.getActOpenAniEndData(6)).toEqual([43200, 46800])
    expect([activities.getActOpenData(99), activities.getActOpenAniEndDayData(99)]).toEqual([0, 0])
  })

  it('may have its days and seconds as texts', () => {
    const startTime = [{ start: '43200', endl: '46800' }]
    useTables({ limitedtimeactive: { 6: { opendays: ['1', '3'], startTime } } } as never)
    setClock(MONDAY + 2 * 86400 + 45000, -7)
    expect(activities.getActOpenData(6)).toBe(46800)
    expect(activities.getActOpenAniEndDayData(6)).toEqual([43200 - 172800, 46800 - 172800])
  })
})

it.each(['Asia/Seoul', 'America/New_York'])(
  'a device in %s reads the wall clock off a shifted stamp',
  (zone) => {
    vi.stubEnv('TZ', zone)
    const hourOf = (milliseconds: number) => new Date(milliseconds).getHours()
    expect(hourOf(getTimestampByServOffset() * 1000)).toBe(15)
    expect(hourOf(checkTimestampByOffset13(STAMP, 8))).toBe(6)
    expect(hourOf(checkTimestampByOffset13(STAMP - 120 * 86400, 8))).toBe(6)
    vi.unstubAllEnvs()
  },
)
