import type { Reducer } from '../newReducer'
import type { Compensate } from '../protocol'
import { merge } from './forms'

declare module '../newReducer' {
  interface States {
    CompensateData: Compensate.MsgCompensateExpRsp & Compensate.MsgCompensateRewardRsp
  }
}

export const reducer: Reducer<'Compensate'> = {
  MsgCompensateExpRsp: merge,
  MsgCompensateRewardRsp: merge,
}
