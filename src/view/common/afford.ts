import type { Amount } from '../../core/kit'
import { zqx } from '../../zqx'

const TOO_FEW_DIAMONDS = 1001047

/** Whether the player can pay; if not, they are shown the way to more diamonds. */
export function affords(price: Amount | undefined): boolean {
  if (!price || zqx.CodeBase.itemEnough({ id: price.id, count: price.count, showpop: false })) return true
  zqx.ViewMgr.showGoldView(TOO_FEW_DIAMONDS)
  return false
}
