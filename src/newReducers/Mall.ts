import type { Reducer } from '../newReducer'
import type { Mall } from '../protocol'
import { put } from './forms'

declare module '../newReducer' {
  interface States {
    MallInfo: Mall.MsgMallBuyInfoRsp
  }
}

export const reducer: Reducer<'Mall'> = {
  MsgBuyMallItemRsp(state, { mallBuy }) {
    state.list ??= []
    for (const bought of mallBuy) put(state.list, bought, 'id')
    return state
  },
}
