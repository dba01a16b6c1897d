import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { canTakeReward, fieldMaps } from './map_rewards'

export const redPoints: RedPoints = {
  getMapRwdPoint: () => fieldMaps().some(canTakeReward),
}
