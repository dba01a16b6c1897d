import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { zqx } from '../../zqx'

export const FLOP_GIFT = 10399

/** The kinds of the activity's rows. */
export const [RANK_ROW, POOL_ROW, ITEM_ROW] = [1, 3, 4]

const allRows = () => zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(FLOP_GIFT).data ?? []

export const flopRows = (kind: number) => rowsOfKind(FLOP_GIFT, kind)
export const rowAt = (key: number) => allRows().find((row) => row.key === key)

export const board = () => zqx.NewStore.getData('ActFlipPokerData')
export const isFresh = () => !board().pokerList?.some(({ key }) => key)

/** The flip item and the prices in diamonds; none before the rows have come. */
export function terms() {
  const [row] = flopRows(ITEM_ROW)
  const [, itemId = 0, itemPrice = 0, limit = 0, , refreshPrice = 0] = row?.cond.map(Number) ?? []
  return row && { itemId, itemPrice, limit, refreshPrice }
}
