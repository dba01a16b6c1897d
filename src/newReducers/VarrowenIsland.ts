import type { Reducer, State, Unmapped } from '../newReducer'
import type { VarrowenIsland } from '../protocol'
import { inPlace, keep, merge, put, set } from './forms'

declare module '../newReducer' {
  interface States {
    VarrowenIslandData: VarrowenIsland.MsgVarrowenIslandDataRsp &
      Pick<VarrowenIsland.MsgVarrowenIslandSelectRwdRsp, 'result' | 'rwdList'>
  }
}

/** What these messages carry are parts of the island's state. */
function mergeIsland(
  { islandData }: State<'VarrowenIslandData'>,
  message: Partial<VarrowenIsland.IslandState>,
): undefined {
  if (islandData) merge(islandData, message)
}

type UnmappedMethods = Unmapped<object, { MsgVarrowenIslandDropOutRsp: object }>

export const reducer: Reducer<'VarrowenIsland'> & UnmappedMethods = {
  MsgVarrowenIslandDataRsp: merge,
  MsgVarrowenIslandPassUpdate: mergeIsland,
  MsgVarrowenIslandProbeRsp: mergeIsland,
  MsgVarrowenIslandToNextRsp: mergeIsland,
  MsgVarrowenIslandPointRsp: inPlace((state, { result, pos, rwdList, addCharacter, progress, blood }) => {
    state.rwdList = rwdList
    const scene = state.islandData?.sceneData
    if (!scene) return
    if (result) scene.point = scene.point.filter((point) => point.pos !== pos)
    merge(scene, { addCharacter, progress })
    for (const one of blood) put(scene.blood, one, 'uid')
  }),
  MsgVarrowenIslandQuickRsp: inPlace(merge),
  MsgVarrowenIslandSelectRwdRsp: inPlace(set('result', 'rwdList')),

  MsgVarrowenIslandDropOutRsp: keep,
}
