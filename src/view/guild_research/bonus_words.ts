import { lang } from '../../global'
import { text } from '../../mgrs/code_base/say'
import type { Bonus } from '../../tables/columns'

export const attributeName = ([attribute]: Bonus) => lang.EquipMentType[attribute] ?? ''

export const bonusValue = ([, value, flag]: Bonus) => (flag ? `${value / (100 * flag)}%` : `${value}`)

/** By the number of places. */
const PLACES: Record<number, number> = { 1: 1003595, 2: 1003501, 3: 1003502, 6: 1003593 }

/** Says which places of the formation gain; there are no words for four or five. */
export function placesText(places: readonly number[] = []): string {
  const id = PLACES[Math.min(6, places.length)]
  return id ? text(id, ...places) : ''
}
