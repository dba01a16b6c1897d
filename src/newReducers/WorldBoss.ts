import type { Reducer } from '../newReducer'
import type { WorldBoss } from '../protocol'
import { merge } from './forms'

declare module '../newReducer' {
  interface States {
    BossInfo: WorldBoss.MsgWorldBossInfoRsp
  }
}

export const reducer: Reducer<'WorldBoss'> = {
  MsgUpdateOneBossDataUpdate: merge,
  MsgUpdateOneBossDataPsp: merge,
}
