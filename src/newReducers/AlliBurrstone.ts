import type { Reducer, Unmapped } from '../newReducer'
import type { AlliBurrstone } from '../protocol'
import { merge, set } from './forms'

declare module '../newReducer' {
  interface States {
    Burrstone: AlliBurrstone.MsgBurrstoneInfoRsp & {
      /** The stone and the badge of the last upgrade. */
      stoneId: number
      badgeId: number
    }
  }
}

type Plate = AlliBurrstone.MsgBurrstoneInfoRsp
type UnmappedMethods = Unmapped<Plate, { MsgVarrowenIslandDataRsp: Plate }>

export const reducer: Reducer<'AlliBurrstone'> & UnmappedMethods = {
  MsgActStoneRsp: merge,
  MsgUpgradeBadgeRsp: merge,
  MsgUpgradeBurrstoneRsp: merge,
  MsgBurrstoneUpdate: merge,

  MsgVarrowenIslandDataRsp: set('burrInfo', 'stoneInfo'),
}
