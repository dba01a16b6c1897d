import type { Reducer } from '../newReducer'
import type { Alliance } from '../protocol'
import { patch } from './forms'

declare module '../newReducer' {
  interface States {
    allianceListinfo: Alliance.MsgAllianceListRsp
  }
}

export const reducer: Reducer<'Alliance'> = {
  MsgAllianceListUpdate({ list = [] }, { opt, data }) {
    if (data && !(opt === 1 && list.some(({ id }) => id === data.id))) patch(list, opt, data, 'id')
    return { list }
  },
}
