import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'

export const redPoints: RedPoints = {
  getHeadPoint: () => !!zqx.NewStore.getData('HeadInfo').redlist?.length,
}
