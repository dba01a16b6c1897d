import type { Reducer, Unmapped } from '../newReducer'
import type { Alliance } from '../protocol'
import { amend, merge, patch } from './forms'

declare module '../newReducer' {
  interface States {
    allianceListinfo: Alliance.MsgAllianceListRsp
  }
}

type UnmappedMethods = Unmapped<
  Alliance.MsgAllianceMemberListRsp,
  {
    MsgAllianceMemberListRsp: Alliance.MsgAllianceMemberListRsp
    MsgAllianceMemberListUpdate: Alliance.MsgAllianceMemberListUpdate
  }
> &
  Unmapped<{ list: { id: number; lv: number }[] }, { MsgFrontLvUpRsp: { id: number } }>

export const reducer: Reducer<'Alliance'> & UnmappedMethods = {
  MsgAllianceListRsp: merge,
  MsgAllianceListUpdate({ list = [] }, { opt, data }) {
    if (data && !(opt === 1 && list.some(({ id }) => id === data.id))) patch(list, opt, data, 'id')
    return { list }
  },

  MsgAllianceMemberListRsp: merge,
  MsgAllianceMemberListUpdate({ list }, { opt, data }) {
    if (list && data) patch(list, opt, data, 'roleId')
  },
  MsgFrontLvUpRsp(state, { id }) {
    state.list ??= []
    const lv = state.list.find((front) => front.id === id)?.lv ?? 0
    amend(state.list, { id, lv }, { lv: lv + 1 }, 'id')
    return state
  },
}
