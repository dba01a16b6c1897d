import { GymCount, ownHold, passedGyms } from '../../mgrs/code_base/gyms'
import { buttonOpen } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'

const GYMS = 1099

export const redPoints: RedPoints = {
  getDaoguanRed: () => buttonOpen(GYMS)() && (zqx.CodeBase.getOneTypeCount(GymCount.real)?.today ?? 0) > 0,
  getBudoPoint: () => passedGyms().length > 0 && !ownHold(),
}
