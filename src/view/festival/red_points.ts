/*
 * Decides when the festival's entries show a red point, from stored server state and the items
 * held.
 */
import { heldOf } from '../../mgrs/code_base/items'
import { claimable, rowsHeld } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'
import { rechargeToActivate } from './activation'
import { isBagFull } from './blessing'
import { CARNIVAL } from './festivals'
import { exchangesLeft, ingredients, REQUIRED_SLOTS } from './recipes'

const fundClaimable = claimable('ActYXFundInfo', 'rwdStatus')

export const redPoints: RedPoints = {
  _getLoginRewardRed: claimable('YXLoginInfo', 'rwdStatus'),
  _getCarnivalRedPoint: claimable('ActYXCrazeBoxInfo', 'rwdStatus', { gate: rowsHeld(CARNIVAL) }),
  _getDiamondFortuneBagRed: isBagFull,

  // Stays off until a claim state is stored. Then a claimable reward lights it, and so does a fund
  // not yet activated whose diamonds have reached the goal.
  getLanternFestivalFundRedPoint() {
    const { rwdStatus, fundStatus, diamonds = 0 } = zqx.NewStore.getData('ActYXFundInfo')
    return !!rwdStatus && (fundClaimable() || (!fundStatus && diamonds >= rechargeToActivate()))
  },

  // Optional slots don't count. Needing 2, 2 and 1 and holding 2, 3 and 0 fills two of three, so
  // it stays off. A missing exchange count is taken as 1 and doesn't block it.
  _getYXChangeRedPoint() {
    const held = ingredients()
      .slice(0, REQUIRED_SLOTS)
      .filter(({ id, num }) => heldOf(id) >= num)
    return (exchangesLeft() ?? 1) > 0 && held.length === REQUIRED_SLOTS
  },
}
