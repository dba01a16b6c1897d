import type { Reducer } from '../newReducer'
import type { Scene } from '../protocol'

declare module '../newReducer' {
  interface States {
    MapRwdData: Scene.MsgMapRwdInfoRsp
  }
}

export const reducer: Reducer<'Scene'> = {
  MsgMapRwdUpdate: ({ list = [] }, { sceneId }) => ({ list: [...list, sceneId] }),
}
