import { canGrow } from '../../mgrs/code_base/formations'
import { roleData } from '../../mgrs/code_base/role'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'

export const redPoints: RedPoints = {
  getMapArrangementPoint: () => !!zqx.NewStore.getData('formationInfo').list?.some(canGrow),
  getMapFollowRedPoint() {
    const { follow = [], trainerlv = 1 } = roleData()
    return follow.filter(Boolean).length < trainerlv
  },
}
