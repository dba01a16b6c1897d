import type { Unmapped } from '../newReducer'
import { merge, set } from './forms'

interface Drill {
  count: number
  expired: number
}

export const reducer: Unmapped<Drill, { MsgDrillInfoRsp: object; MsgDrillMopUpRsp: Drill }> = {
  MsgDrillInfoRsp: merge,
  MsgDrillMopUpRsp: set('count', 'expired'),
}
