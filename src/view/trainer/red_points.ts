import { host } from '../../config'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'

export const redPoints: RedPoints = {
  getBindRedPoint: () => !host.HideBindPoint,
  getHeadPoint: () => !!zqx.NewStore.getData('HeadInfo').redlist?.length,
}
