import type { Reducer, Unmapped } from '../newReducer'
import type { Scene } from '../protocol'
import { merge, wrap } from './forms'

declare module '../newReducer' {
  interface States {
    MapRwdData: Scene.MsgMapRwdInfoRsp
  }
}

type UnmappedMethods = Unmapped<
  { sceneInfo: Scene.MsgEnterSceneRsp },
  { MsgEnterSceneRsp: Scene.MsgEnterSceneRsp; MsgInspireRsp: object }
>

export const reducer: Reducer<'Scene'> & UnmappedMethods = {
  MsgMapRwdUpdate: ({ list = [] }, { sceneId }) => ({ list: [...list, sceneId] }),

  MsgEnterSceneRsp: wrap('sceneInfo'),
  MsgInspireRsp: merge,
}
