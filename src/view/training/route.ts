import type { Training } from '../../protocol'

type Entry = Training.GridData

/** Directions as figures count them. */
export const [UP, RIGHT, DOWN] = [0, 2, 4]

/** Row 1 is the lowest. */
function heading({ pos: [column = 0, row = 0] }: Entry, { pos: [toColumn = 0, toRow = 0] }: Entry) {
  if (toColumn === column) return toRow < row ? DOWN : toRow > row ? UP : RIGHT
  return toRow === row && toColumn > column ? RIGHT : undefined
}

/** Where the route goes on from one of its entries. */
export function _boolArrow(route: readonly Entry[], at: number): number | undefined {
  const [entry, next] = [route[at], route[at + 1]]
  return entry && next && heading(entry, next)
}

export interface Step {
  /** The board scrolls, and the trainer stays in place. */
  right: boolean
  row: number
}

/** The steps of a roll, as far as the route goes. */
export const stepsOf = (route: readonly Entry[], diceNum: number): Step[] =>
  route
    .slice(1, diceNum + 1)
    .map(({ pos: [column = 1, row = 1] }, at) => ({ right: column > (route[at]!.pos[0] ?? 1), row }))
