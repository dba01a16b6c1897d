import type { Reducer, State } from '../newReducer'
import type { Hunting } from '../protocol'
import { granted, merge, set } from './forms'

declare module '../newReducer' {
  interface States {
    HuntingData: Hunting.MsgHuntingListRsp
  }
}

/** The message carries new values of one hunting ground. */
function mergeGround({ list = [] }: State<'HuntingData'>, message: Hunting.MsgHuntingChangeRsp): undefined {
  for (const ground of list) if (ground.idx === message.idx) merge(ground, message)
}

export const reducer: Reducer<'Hunting'> = {
  MsgHuntingListRsp: set('list'),
  MsgHuntingChangeRsp: mergeGround,
  MsgHuntingCatchRsp: mergeGround,
  MsgHuntingFinishRsp: granted(({ list = [] }) => {
    for (const ground of list) ground.rwdList = []
  }),
}
