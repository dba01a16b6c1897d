import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { windowOf } from '../activity'

const DATES_ARE = 1001666
const DATES = 1002847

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
