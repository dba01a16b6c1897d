import type { Reducer } from '../newReducer'
import type { Wardrobe } from '../protocol'
import { patchWorn, wornId } from './forms'

declare module '../newReducer' {
  interface States {
    wardrobeInfo: {
      list: Wardrobe.WardrobeData[]
      currentDress: number | undefined
      /** An outfit was gained since the last whole list. */
      isNewWardobe: boolean
    }
  }
}

export const reducer: Reducer<'Wardrobe'> = {
  MsgWardrobeRsp(_, { wardrobeList }) {
    const currentDress = wornId(wardrobeList)
    return { list: wardrobeList.sort((a, b) => a.id - b.id), currentDress, isNewWardobe: false }
  },
  MsgWardrobeUpdate({ list = [], isNewWardobe = false }, { list: changes }) {
    for (const { opt, wardrobe } of changes) patchWorn(list, opt, wardrobe)
    const gained = changes.some(({ opt }) => opt === 1)
    return { list, currentDress: wornId(list), isNewWardobe: isNewWardobe || gained }
  },
}
