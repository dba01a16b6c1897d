import { rowsOfKind } from '../../mgrs/code_base/activity_rows'

export const PUMPKINS_2 = 10402
const PRICE_ROW = 2

/** What a card of the second edition costs. */
export function secondPrice() {
  const cond = rowsOfKind(PUMPKINS_2, PRICE_ROW).at(-1)?.cond
  return cond && { id: Number(cond[1]), count: Number(cond[2]) }
}
