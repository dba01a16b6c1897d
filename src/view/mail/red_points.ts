import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'

export const redPoints: RedPoints = {
  getEmalPoint: () => zqx.NewStore.getData('mailInfo').list?.length || false,
}
