/*
 * Lights the second edition's red point while its activity has time left and the player holds
 * enough to pay for one card.
 */
import { heldOf } from '../../mgrs/code_base/items'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'
import { PUMPKINS_2, secondPrice } from './second_price'

export const redPoints: RedPoints = {
  getPumpkin_2_RedPoint() {
    const price = secondPrice()
    const end = zqx.DataMgr.getDataInst('Active').getActivityOpenTimeEnded(PUMPKINS_2)
    if (!price || end <= zqx.CodeBase.getServTime()) return false
    return heldOf(price.id) >= price.count
  },
}
