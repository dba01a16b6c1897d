import type { Reducer, Unmapped } from '../newReducer'
import { amend, keep, merge } from './forms'

interface Fighter {
  pos: number
  uid: number
}

type UnmappedMethods = Unmapped<
  { list: Fighter[]; oldList: Fighter[] },
  { MsgChangeFightPosRsp: object; MsgUpdateFightGroupRsp: Fighter; MsgFightGroupRsp: { list: Fighter[] } }
>

export const reducer: Reducer<'Card'> & UnmappedMethods = {
  MsgUpdateBookletRsp: ({ list = [] }, message) => ({ list: [...list, ...message.list] }),

  MsgChangeFightPosRsp: keep,
  MsgUpdateFightGroupRsp({ list }, fighter) {
    if (list) amend(list, fighter, { uid: fighter.uid }, 'pos')
  },
  MsgFightGroupRsp: (state, { list }) => merge(state, { oldList: state.list ?? list, list }),
}
