import type { Reducer } from '../newReducer'
import type { Adventureland } from '../protocol'
import { granted, set } from './forms'

declare module '../newReducer' {
  interface States {
    Adventureland: Adventureland.MsgCurLandInfoRsp
    AdventurelandList: Adventureland.MsgLandInfoRsp
  }
}

export const reducer: Reducer<'Adventureland'> = {
  // a refused request brings no land
  MsgBuyActionRsp: set('curLandInfo'),
  MsgBuyLandItemRsp: set('curLandInfo'),
  MsgUseLandItemRsp: set('curLandInfo'),

  MsgRefreshLandListRsp: granted(set('landList', 'feel')),
  MsgRenewFeelingRsp: granted(set('feel')),
  MsgExitLandPassRsp: set('landList'),
}
