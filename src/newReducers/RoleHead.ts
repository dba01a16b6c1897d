import { globals } from '../global'
import type { Reducer } from '../newReducer'

declare module '../newReducer' {
  interface States {
    HeadInfo: {
      headlist: number[]
      /** Heads to mark as new. */
      redlist: number[]
    }
  }
}

export const reducer: Reducer<'RoleHead'> = {
  MsgHeadListRsp(state, { headlist }) {
    state.headlist = headlist
    if (globals.HeadPointNew) state.redlist = headlist.slice(1, 3)
    globals.HeadPointNew = false
    return state
  },
  MsgUpdateListRsp({ headlist = [], redlist = [] }, { id }) {
    return { headlist: [...new Set([...headlist, id])], redlist: [...new Set([...redlist, id])] }
  },
}
