import type { Reducer, Unmapped } from '../newReducer'
import type { RankList } from '../protocol'
import { wrap } from './forms'

declare module '../newReducer' {
  interface States {
    /** By ranking type. */
    rankInfo: Record<number, RankList.RankData[]>
  }
}

type UnmappedMethods = Unmapped<{ worshipType: object }, { MsgWorshipRecordRsp: object }>

export const reducer: Reducer<'RankList'> & UnmappedMethods = {
  MsgGetRankListRsp(state, { type, list }) {
    state[type] = list
    return state
  },

  MsgWorshipRecordRsp: wrap('worshipType'),
}
