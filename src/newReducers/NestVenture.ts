import type { Reducer } from '../newReducer'
import type { NestVenture } from '../protocol'
import { merge } from './forms'

declare module '../newReducer' {
  interface States {
    nestInfo: NestVenture.MsgAllPassInfoRsp & {
      /** The run, with the outcome of its last battle. */
      curPassInfo: NestVenture.NestRun & { result?: boolean }
      /** The run that was given up; it stays in `curPassInfo`. */
      leftRun: NestVenture.NestRun | undefined
    }
  }
}

export const reducer: Reducer<'NestVenture'> = {
  MsgAllPassInfoRsp: merge,
  MsgManuallyRefreshRsp: merge,
  MsgExitPassRsp: (state, answer) => merge(state, { ...answer, leftRun: state.curPassInfo }),
  MsgCurPassInfoRsp: merge,
  MsgGetEventRwdRsp: merge,
  MsgVelkariBattleRsp: (state, { curPassInfo, result }) =>
    merge(state, { curPassInfo: { ...curPassInfo, result } }),
}
