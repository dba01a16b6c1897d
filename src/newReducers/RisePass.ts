import type { Unmapped } from '../newReducer'
import { merge, set } from './forms'

interface Heard {
  MsgRisePassInfoRsp: object
  MsgRisePassBattleRsp: { riseLv: number }
  MsgOwnPassListRsp: { list: unknown[] }
}

export const reducer: Unmapped<{ riseLv: number; list: unknown[] }, Heard> = {
  MsgRisePassInfoRsp: merge,
  MsgRisePassBattleRsp: set('riseLv'),
  MsgOwnPassListRsp: set('list'),
}
