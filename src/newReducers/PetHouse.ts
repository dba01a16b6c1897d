import type { Reducer } from '../newReducer'
import type { PetHouse } from '../protocol'
import { inPlace, merge, patch, put } from './forms'

declare module '../newReducer' {
  interface States {
    petHouseInfo: PetHouse.MsgPetHouseDataRsp
  }
}

export const reducer: Reducer<'PetHouse'> = {
  MsgPetHouseLevelUpRsp: inPlace(merge),
  MsgPetHouseFixUpRsp({ house }, { mood }) {
    if (house) house.mood = mood
  },
  MsgPetHouseLayCardUpdate: inPlace(({ layList = [] }, { layList: changes }) => {
    for (const { opt, layCard } of changes) {
      if (opt === 3) layList.length = 0
      else put(layList, layCard, 'pos')
    }
  }),
  MsgPetHousePetUpdate(state, { list: changes }) {
    state.list ??= []
    for (const { opt, pet } of changes) patch(state.list, opt, pet, 'uid')
    return state
  },
}
