import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { rowsOf, windowOf } from '../activity'

/** The activities; each has several dresses. */
export const LOGIN_GIFT = 10372
export const NOTICE = 10375
export const FUND = 10376
export const CARNIVAL = 10377
export const EXCHANGE = 10378
export const BLESS_BAG = 10379

const DATES_ARE = 1001666
const DATES = 1002847

/** The first condition of a row says what it is for. */
export const rowsOfKind = (actId: number, kind: number) =>
  (rowsOf(actId) ?? []).filter(({ cond }) => Number(cond[0]) === kind)

export type FestivalRow = ReturnType<typeof rowsOfKind>[number]

/** A condition as a number; 0 without it or its row. */
export const termOf = (row: FestivalRow | undefined, at: number) => Number(row?.cond[at]) || 0

type Dating = (stamp: number) => string

/** The days on which it is shown, as the player's language writes dates. */
export function datesLine(actId: number, first: Dating = zqx.CodeBase.getYMDByTime, last = first): string {
  const [start, end] = windowOf(actId, 'Show')
  return `${text(DATES_ARE)}${first(start)}-${last(end)}`
}

/** The same with the year first in every language. */
export function yearFirstDatesLine(actId: number): string {
  const days = windowOf(actId, 'Show').map((stamp) => zqx.CodeBase.getDateByTimeStamp(stamp))
  return text(DATES, days.map(({ Y, Mo, D }) => `${Y}/${Mo}/${D}`).join(' - '))
}
