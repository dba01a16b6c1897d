import type { Unmapped } from '../../newReducer'
import { amend, merge } from '../forms'

interface Blessing {
  type: number
  lv: number
}

interface Book {
  type: number
  bookId: number
  rank?: number
  lv?: number
}

interface Magic {
  /** 1 when it takes its place, else it leaves it. */
  type: number
  pos: number
}

interface Paint {
  id: number
  lv: number
  use: boolean
}

interface Amount {
  id: number
  count: number
}

type Halls = Unmapped<{ list: Blessing[] }, { MsgBlessRsp: Blessing }> &
  Unmapped<{ list: Book[] }, Record<'MsgBookRankUpRsp' | 'MsgBookLvUpRsp', Book>> &
  Unmapped<{ list: Magic[] }, { MsgChangeMagicPosRsp: Magic }> &
  Unmapped<
    { paint: Paint[] },
    Record<'MsgActivePaintRsp' | 'MsgPaintLvUpRsp' | 'MsgSelectPaintRsp', { id: number }>
  > &
  Unmapped<{ sageRwd: Amount[]; storeRwd: Amount[] }, { MsgSageUnderstandRsp: object }>

const raiseBook = (field: 'rank' | 'lv') => (state: { list?: Book[] }, book: Book) => {
  state.list ??= []
  amend(state.list, book, { [field]: book[field] }, 'type', 'bookId')
  return state
}

/** The city's halls of blessings, books, magic and paintings, and its sage. */
export const halls: Halls = {
  MsgBlessRsp({ list = [] }, { type, lv }) {
    for (const blessing of list) if (blessing.type === type) blessing.lv = lv
  },

  MsgBookRankUpRsp: raiseBook('rank'),
  MsgBookLvUpRsp: raiseBook('lv'),

  MsgChangeMagicPosRsp(state, magic) {
    state.list ??= []
    const at = state.list.findIndex(({ pos }) => pos === magic.pos)
    if (magic.type === 1) state.list.push(magic)
    else if (at >= 0) state.list.splice(at, 1)
    return state
  },

  MsgActivePaintRsp: (state, { id }) =>
    merge(state, { paint: [...(state.paint ?? []), { id, lv: 1, use: false }] }),
  MsgPaintLvUpRsp({ paint = [] }, { id }) {
    for (const one of paint) if (one.id === id) one.lv += 1
  },
  MsgSelectPaintRsp({ paint = [] }, { id }) {
    for (const one of paint) one.use = one.id === id
  },

  MsgSageUnderstandRsp(state) {
    const counts = new Map<number, number>()
    for (const { id, count } of state.sageRwd ?? []) counts.set(id, (counts.get(id) ?? 0) + count)
    return merge(state, { storeRwd: [...counts].map(([id, count]) => ({ id, count })), sageRwd: [] })
  },
}
