/*
 * Ties two red point names to the checks that `claimable` builds for them.
 */
import { claimable } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'

export const redPoints: RedPoints = {
  _getVelkariFestvalRedPoint: claimable('ActRechargeItemShopTwo', 'buyStatus'),
  getTwistEggDiscountRedPoint: claimable('ActRechargeSign', 'rwdList'),
}
