import type { Reducer } from '../newReducer'
import type { Title } from '../protocol'
import { patchWorn, wornId } from './forms'

declare module '../newReducer' {
  interface States {
    titleInfo: { list: Title.TitleData[]; currentDress: number | undefined }
  }
}

export const reducer: Reducer<'Title'> = {
  MsgTitleRsp(_, { titlelist }) {
    const list = titlelist.map((title) => ({ condition: 0, red: false, ...title }))
    return { list, currentDress: wornId(list) }
  },
  MsgTitleUpdate({ list = [] }, { list: changes }) {
    for (const { opt, title } of changes) patchWorn(list, opt, title)
    return { list, currentDress: wornId(list) }
  },
}
