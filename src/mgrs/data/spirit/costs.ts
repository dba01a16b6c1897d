import type { RewardList } from '../../../tables/columns'
import { zqx } from '../../../zqx'
import { heldOf } from '../../code_base/items'

/** Whether the player holds everything on the list. */
export const canPay = (costs?: RewardList) =>
  zqx.CodeBase.getItemDataAtStr(costs, false).every(({ id = 0, rawCount }) => rawCount <= heldOf(id))
