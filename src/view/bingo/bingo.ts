import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { zqx } from '../../zqx'

declare module '../../newStore' {
  interface DesignEvents {
    hide_bingoRedPoint: undefined
    /** The line whose reward row has this key is complete. */
    draw_bingoLine: number
  }
}

export const BINGO = 10381

/** The kinds of the activity's rows. */
export const [COST_ROW, LINE_ROW, BOX_ROW, SHOWCASE_ROW] = [1, 2, 3, 5]

export const bingoRows = (kind: number) => rowsOfKind(BINGO, kind)

export const bingo = () => zqx.NewStore.getData('ActBingo')

/** How the claim of a line or a box stands, which have keys of their own. */
export function claimStatus({ pos }: { pos?: number }): number | undefined {
  const { lineRwd = [], lineCountRwd = [] } = bingo()
  return [...lineRwd, ...lineCountRwd].find((each) => each.pos === pos)?.status
}

/** The draw item, its price in diamonds and how many can be bought; none before the rows have come. */
export function drawItem() {
  const [row] = bingoRows(COST_ROW)
  const [, id = 0, price = 0, limit = 0] = row?.cond.map(Number) ?? []
  return row && { id, price, limit }
}

export const showcase = () => Number(bingoRows(SHOWCASE_ROW)[0]?.cond[1]) || undefined
