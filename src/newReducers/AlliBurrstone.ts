import type { Reducer } from '../newReducer'
import type { AlliBurrstone } from '../protocol'
import { merge } from './forms'

declare module '../newReducer' {
  interface States {
    Burrstone: AlliBurrstone.MsgBurrstoneInfoRsp & {
      /** The stone and the badge of the last upgrade. */
      stoneId: number
      badgeId: number
    }
  }
}

export const reducer: Reducer<'AlliBurrstone'> = {
  MsgActStoneRsp: merge,
  MsgUpgradeBadgeRsp: merge,
  MsgUpgradeBurrstoneRsp: merge,
  MsgBurrstoneUpdate: merge,
}
