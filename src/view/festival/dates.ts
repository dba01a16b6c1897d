import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { windowOf } from '../activity'

const DATES_ARE = 1001666
const DATES = 1002847

/** The days on which it is shown, as the player's language writes dates. */
export const datesLine = (actId: number, span = zqx.CodeBase.getSpanByTime) =>
  text(DATES_ARE) + span(...windowOf(actId, 'Show'))

/** The same with the year first in every language. */
export const yearFirstDatesLine = (actId: number) =>
  text(DATES, zqx.CodeBase.getYearFirstSpanByTime(...windowOf(actId, 'Show')))
