import { DIAMONDS } from '../../../global'
import { heldOf } from '../../../mgrs/code_base/items'
import { roleData } from '../../../mgrs/code_base/role'
import { zqx } from '../../../zqx'

export const FORTUNE_CAT = 10357

/** Amounts that a try doesn't have are 0. */
export interface CatTry {
  price: number
  /** What it takes beside the diamonds. */
  item: { id: number; count: number }
  most: number
  /** Diamonds that must have been bought during the event. */
  recharge: number
}

export function catTries(): CatTry[] {
  const { data = [] } = zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(FORTUNE_CAT)
  return data.map(({ cond }) => {
    const value = (at: number) => Number(cond[at]) || 0
    return { price: value(2), item: { id: value(3), count: value(4) }, most: value(6), recharge: value(8) }
  })
}

/** The first thing that keeps the player from the try at this index. */
export function obstacleTo(tries: readonly CatTry[], index: number) {
  const next = tries[index]
  if (!next) return 'over'
  if ((roleData().vip ?? 0) < index - 1) return 'vip'
  if ((zqx.NewStore.getData('FortuneCat').rechargeDiamons ?? 0) < next.recharge) return 'recharge'
  if (heldOf(next.item.id) < next.item.count) return 'item'
  return heldOf(DIAMONDS) < next.price ? 'diamonds' : undefined
}
