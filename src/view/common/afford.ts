import type { Amount } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { zqx } from '../../zqx'

const TOO_FEW_DIAMONDS = 1001047

/** Tells the player what is short, and leads who lacks diamonds to more of them. */
export function offerMore({ id, count }: Amount): void {
  if (id === DIAMONDS) zqx.ViewMgr.showGoldView(TOO_FEW_DIAMONDS)
  else zqx.CodeBase.itemEnough({ id, count, showpop: true, closeallui: false })
}

/** Whether the player can pay; if not, they hear what is short. */
export function affords(price: Amount | undefined): boolean {
  if (!price || zqx.CodeBase.itemEnough({ id: price.id, count: price.count, showpop: false })) return true
  offerMore(price)
  return false
}
