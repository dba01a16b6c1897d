import type { Reducer } from '../newReducer'
import type { SinglePass } from '../protocol'

declare module '../newReducer' {
  interface States {
    singPassInfo: SinglePass.MsgCurPassDataRsp
  }
}

export const reducer: Reducer<'SinglePass'> = {
  MsgMopingUpRsp: (_, { mopUpInfo }) => ({ curPassInfo: mopUpInfo }),
}
