import { zqx } from '../../zqx'

export const PUMPKINS_2 = 10402
const PRICE_ROW = 2

/** What a card of the second edition costs. */
export function secondPrice() {
  const rows = zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(PUMPKINS_2).data
  const cond = rows?.findLast(({ cond }) => Number(cond[0]) === PRICE_ROW)?.cond
  return cond && { id: Number(cond[1]), count: Number(cond[2]) }
}
