import type { Reducer } from '../newReducer'
import type { NestVenture } from '../protocol'
import { merge } from './forms'

declare module '../newReducer' {
  interface States {
    nestInfo: NestVenture.MsgAllPassInfoRsp & {
      /** The run, with the outcome of its last battle. */
      curPassInfo: NestVenture.NestRun & { result?: boolean }
    }
  }
}

export const reducer: Reducer<'NestVenture'> = {
  MsgAllPassInfoRsp: merge,
  MsgManuallyRefreshRsp: merge,
  MsgExitPassRsp: merge,
  MsgCurPassInfoRsp: merge,
  MsgGetEventRwdRsp: merge,
  MsgVelkariBattleRsp: (state, { curPassInfo, result }) =>
    merge(state, { curPassInfo: { ...curPassInfo, result } }),
}
