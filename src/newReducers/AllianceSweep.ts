import type { Reducer } from '../newReducer'
import type { AllianceSweep } from '../protocol'
import { merge, replace } from './forms'

declare module '../newReducer' {
  interface States {
    AllianceSweepData: AllianceSweep.MsgGetSweepCountRsp &
      AllianceSweep.MsgGetMurnikStatusRsp &
      AllianceSweep.MsgGetBossDataRsp &
      AllianceSweep.MsgGetBossDamageRsp
  }
}

export const reducer: Reducer<'AllianceSweep'> = {
  MsgGetSweepCountRsp: merge,
  MsgGetMurnikStatusRsp: merge,
  MsgUpdateAllMurnik: merge,
  MsgUpdateOneMurnik(state, { msg }) {
    replace(state.msg, msg, 'murnikPoint')
  },
  MsgGetBossDataRsp: merge,
  MsgUpdateBossData: merge,
  MsgGetBossDamageRsp: merge,
}
