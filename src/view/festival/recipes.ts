import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { zqx } from '../../zqx'
import { EXCHANGE, termOf } from './festivals'

const [RECIPE, LIMIT] = [1, 2]
const EXCHANGES = 1

/** Slots count from 1; those after the required ones are optional. */
export const REQUIRED_SLOTS = 3
export const SLOTS = 5

export interface Ingredient {
  id: number
  num: number
}

/** One for each slot: those of the longest recipe. */
export function ingredients(): Ingredient[] {
  const [longest] = rowsOfKind(EXCHANGE, RECIPE).sort((a, b) => b.cond.length - a.cond.length)
  const pairs = Math.floor(((longest?.cond.length ?? 1) - 1) / 2)
  return Array.from({ length: Math.min(SLOTS, pairs) }, (_, at) => ({
    id: termOf(longest, 2 * at + 1),
    num: termOf(longest, 2 * at + 2),
  }))
}

/** The key of a recipe's row, by the slots that it takes. */
const KEYS: Record<string, number> = { 12345: 1, 1235: 2, 1234: 3, 123: 4 }

export function recipeFor(satisfied: readonly number[]) {
  const wanted = KEYS[satisfied.toSorted().join('')]
  return rowsOfKind(EXCHANGE, RECIPE).find(({ key }) => key === wanted)
}

export const exchangesAllowed = () => termOf(rowsOfKind(EXCHANGE, LIMIT).at(-1), 1)

/** Nothing while the server has no count. */
export const exchangesLeft = () =>
  zqx.NewStore.getData('ActCount').list?.find(({ actId, type }) => actId === EXCHANGE && type === EXCHANGES)
    ?.count
