import type { AncientRuins } from '../../protocol'

export const SIDE = 4
export const BLANK = 0

/** The tiles' numbers, row by row. */
export type Board = readonly number[]

export const GOAL: Board = Array.from({ length: SIDE * SIDE }, (_, at) => (at + 1) % (SIDE * SIDE))

export interface Spot {
  /** Column and row, from 0. */
  x: number
  y: number
}

export const spotOf = (at: number): Spot => ({ x: at % SIDE, y: Math.floor(at / SIDE) })
export const indexOf = ({ x, y }: Spot) => y * SIDE + x

/** A deal may leave out its blank. */
export function boardOf({
  gridInfo,
  blankPos,
}: Pick<AncientRuins.MsgDesertRuinsInfoRsp, 'gridInfo' | 'blankPos'>): Board {
  const blank = gridInfo.length === GOAL.length - 1 ? [{ gridId: BLANK, pos: blankPos }] : []
  return [...gridInfo, ...blank].sort((a, b) => a.pos - b.pos).map(({ gridId }) => gridId)
}

/** The board after the tile at that index has slid; none unless it lies beside the blank. */
export function slid(board: Board, at: number): Board | undefined {
  const blank = board.indexOf(BLANK)
  const [from, to] = [spotOf(at), spotOf(blank)]
  if (blank < 0 || Math.abs(from.x - to.x) + Math.abs(from.y - to.y) !== 1) return undefined
  return board.map((tile, index) => (index === at ? BLANK : index === blank ? board[at]! : tile))
}
