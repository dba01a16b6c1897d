import type { RewardList } from '../../../tables/columns'
import { zqx } from '../../../zqx'

export const held = (itemId: number) => zqx.DataMgr.getDataInst('Bag').getItemCount(itemId)

/** Whether the player holds everything on the list. */
export const canPay = (costs?: RewardList) =>
  zqx.CodeBase.getItemDataAtStr(costs, false).every(({ id = 0, rawCount }) => rawCount <= held(id))
