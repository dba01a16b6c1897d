import type { Reducer, Unmapped } from '../newReducer'
import type { AlliArchaeology } from '../protocol'
import { put, set } from './forms'

declare module '../newReducer' {
  interface States {
    AlliArchaeology: AlliArchaeology.MsgAlliArchaeologyInfoRsp
    FossilData: AlliArchaeology.MsgFossilDataRsp
  }
}

type UnmappedMethods = Unmapped<{ detectStatus: number }, { MsgDigStatusUpdate: { detectStatus: number } }>

export const reducer: Reducer<'AlliArchaeology'> & UnmappedMethods = {
  MsgUpgradeFossilRsp(state, { type, itemInfo }) {
    state.fossilSuitInfo ??= [1, 2, 3, 4].map((suit) => ({ type: suit, itemInfo: [] }))
    let suit = state.fossilSuitInfo.find((one) => one.type === type)
    if (!suit) {
      suit = { type, itemInfo: [] }
      state.fossilSuitInfo.push(suit)
    }
    put(suit.itemInfo, itemInfo, 'itemId')
    return state
  },
  MsgUpgradeFossilSuitRsp({ fossilSuitInfo = [] }, { type, level }) {
    for (const suit of fossilSuitInfo) if (suit.type === type) suit.level = level ?? (suit.level ?? 0) + 1
  },

  MsgUseTreasureMapRsp: set('detectStatus'),
  MsgDigStatusUpdate: set('detectStatus'),
}
