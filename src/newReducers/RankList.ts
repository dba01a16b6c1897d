import type { Reducer } from '../newReducer'
import type { RankList } from '../protocol'

declare module '../newReducer' {
  interface States {
    /** By ranking type. */
    rankInfo: Record<number, RankList.RankData[]>
  }
}

export const reducer: Reducer<'RankList'> = {
  MsgGetRankListRsp(state, { type, list }) {
    state[type] = list
    return state
  },
}
