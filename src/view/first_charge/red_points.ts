/*
 * Ties the red point of the first gift to the same status entry that its claim button shows.
 */
import { claimable } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'

export const redPoints: RedPoints = {
  getFirstRechargeRedPoint: claimable('newRechargeInfo', ({ rechargeInfo }) => rechargeInfo?.status[0]),
}
