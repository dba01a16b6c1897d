import { rowsOfKind } from '../../../mgrs/code_base/activity_rows'

export const TWISTED_EGG = 10398
export const EGGS = 3

export const rankRows = () => rowsOfKind(TWISTED_EGG, 1)
export const prizeRows = () => rowsOfKind(TWISTED_EGG, 6)

/** In diamonds; nothing without the row. */
export function prices() {
  const [row] = rowsOfKind(TWISTED_EGG, 3)
  if (!row) return undefined
  const [, change = 0, one = 0, ten = 0] = row.cond.map(Number)
  return { change, one, ten }
}

/** Two full turns, and on to the new egg. */
export const stepsBetween = (from: number, to: number) => 2 * EGGS + ((to - from + EGGS) % EGGS)
