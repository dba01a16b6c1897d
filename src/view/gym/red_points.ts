import { usesLeft } from '../../mgrs/code_base/counts'
import { GymCount, ownHold, passedGyms } from '../../mgrs/code_base/gyms'
import { buttonOpen } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'

const GYMS = 1099

export const redPoints: RedPoints = {
  getDaoguanRed: () => buttonOpen(GYMS)() && usesLeft(GymCount.real) > 0,
  getBudoPoint: () => passedGyms().length > 0 && !ownHold(),
}
