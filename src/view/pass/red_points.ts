import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'
import { levelWaits, taskWaits } from './waiting'

export const redPoints: RedPoints = {
  _getPassCardRedPoint() {
    const pass = zqx.NewStore.getData('PassCard')
    return !!pass.rwdList && (levelWaits(pass) || taskWaits(pass))
  },
}
