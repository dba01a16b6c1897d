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
  MsgUpdateOneBossDataPsp(state, message) {
    const { bossInfo } = state
    return bossInfo && bossInfo.id !== message.bossInfo.id ? undefined : merge(state, message)
  },
}
