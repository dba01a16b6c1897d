import type { Unmapped } from '../newReducer'
import { keep } from './forms'

/** Neither a battle nor a sweep overwrites the statuses of the copies. */
export const reducer: Unmapped<object, { MsgBattleRsp: object; MsgMopUpRsp: object }> = {
  MsgBattleRsp: keep,
  MsgMopUpRsp: keep,
}
