import type { Unmapped } from '../newReducer'
import { merge } from './forms'

export const reducer: Unmapped<object, { MsgAlliEditCardInfoRsp: object }> = {
  MsgAlliEditCardInfoRsp: merge,
}
