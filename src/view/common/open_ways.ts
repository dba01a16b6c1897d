import type { OpenData } from '../../mgrs/code_base/navigation'
import { refuse } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const RECHARGE_WAY = 18
const SHOP_WAY = 71
const ITEM_WAY = 9
const OVER = 1002068

/** Shows an item that is not in the player's bag; nothing comes of one that no table knows. */
export function openItem({ id, count }: { id: number; count?: number }): void {
  if (Config('item')?.[id]) zqx.CodeBase.openDesignatedUI(ITEM_WAY, { item: { id, count } })
}

/** Shows a species of creature. */
export function openSpecies(id: number): void {
  zqx.ViewMgr.showUI('elves_system_details_sys', null, 0, { id, type: 0 })
}

/** Where diamonds are bought; with `rechargeId` where that package stands, among others of its price. */
export function openRecharge(data?: OpenData): void {
  zqx.CodeBase.openDesignatedUI(RECHARGE_WAY, data)
}

/** The same for an event's goal. Once the event is over, nothing that is paid counts for it. */
export function rechargeFor(actId: number): void {
  if (zqx.DataMgr.getDataInst('Active').isActivityOver(actId)) refuse(OVER)
  else openRecharge()
}

/** Where coins and everyday goods are bought. */
export function openShop(data?: OpenData): void {
  zqx.CodeBase.openDesignatedUI(SHOP_WAY, data)
}
