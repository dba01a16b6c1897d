import type { Reducer } from '../newReducer'
import type { CardAtlas } from '../protocol'

declare module '../newReducer' {
  interface States {
    AtlasData: CardAtlas.MsgAtlasInfoRsp & { newCard: boolean }
  }
}

export const reducer: Reducer<'CardAtlas'> = {
  MsgAtlasUpdateListRsp(state, { atlasUpdateData }) {
    state.newCard = false
    state.list ??= []
    state.atlasList ??= []
    for (const { cardId, idList } of atlasUpdateData) {
      if (state.list.includes(cardId)) {
        state.newCard = true
        continue
      }
      state.list.push(cardId)
      for (const set of idList) {
        state.atlasList[set - 1] ??= { info: [] }
        state.atlasList[set - 1]!.info.push(cardId)
      }
    }
    return state
  },
}
