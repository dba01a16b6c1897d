import type { Reducer } from '../newReducer'
import type { AlliArchaeology } from '../protocol'
import { put } from './forms'

declare module '../newReducer' {
  interface States {
    FossilData: AlliArchaeology.MsgFossilDataRsp
  }
}

export const reducer: Reducer<'AlliArchaeology'> = {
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
    for (const suit of fossilSuitInfo) if (suit.type === type) suit.level = level
  },
}
