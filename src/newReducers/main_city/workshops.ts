import type { Unmapped } from '../../newReducer'
import { merge, set } from '../forms'

interface Worker {
  quality: number
  paperId?: number
  itemId?: number
  expired?: number
}

/** The workers' shop ("sw") or the students' ("st"). */
interface Workshop {
  study: unknown
  swLv: number
  swExp: number
  stLv: number
  stExp: number
  worker: Worker[]
  /** How the last work ended: [1] failed, else 2 and what was made. */
  compose: number[]
}

interface Order {
  quality: number
  paperId: number
  expired: number
}

interface Heard {
  MsgWorkerStudyRsp: Pick<Workshop, 'study'>
  MsgStudentStudyRsp: Pick<Workshop, 'study'>
  MsgStudyEndRsp: Pick<Workshop, 'swLv' | 'swExp'>
  MsgSTStudyEndRsp: Pick<Workshop, 'stLv' | 'stExp'>
  MsgComposePaperRsp: Order
  MsgSTComposePaperRsp: Order
  MsgComposeEndRsp: { result: boolean; id: number }
  MsgSTComposeEndRsp: { result: boolean; id: number; count: number; total: number }
  MsgSWComposeResRsp: object
  MsgSTComposeResRsp: object
  MsgUseSWPaperRsp: { list: Worker[] }
  MsgUseSTPaperRsp: { list: Worker[] }
}

function beginWork({ worker = [] }: Partial<Workshop>, { quality, paperId, expired }: Order): undefined {
  for (const one of worker) if (one.quality === quality) merge(one, { paperId, itemId: paperId, expired })
}

function endWork(state: Partial<Workshop>, compose: number[]) {
  for (const one of state.worker ?? []) one.expired = one.paperId = one.itemId = undefined
  return merge(state, { compose })
}

const collect = (state: Partial<Workshop>) => state.worker && endWork(state, [])

/** The city's two workshops, which study and make things from papers. */
export const workshops: Unmapped<Workshop, Heard> = {
  MsgWorkerStudyRsp: set('study'),
  MsgStudentStudyRsp: set('study'),
  MsgStudyEndRsp: (state, { swLv, swExp }) => merge(state, { swLv, swExp, study: [] }),
  MsgSTStudyEndRsp: (state, { stLv, stExp }) => merge(state, { stLv, stExp, study: [] }),
  MsgComposePaperRsp: beginWork,
  MsgSTComposePaperRsp: beginWork,
  MsgComposeEndRsp: (state, { result, id }) => endWork(state, result ? [2, id] : [1]),
  MsgSTComposeEndRsp: (state, { result, id, count, total }) =>
    endWork(state, result ? [2, id, count, total] : [1]),
  MsgSWComposeResRsp: collect,
  MsgSTComposeResRsp: collect,
  MsgUseSWPaperRsp: (state, { list }) => merge(state, { worker: list }),
  MsgUseSTPaperRsp: (state, { list }) => merge(state, { worker: list }),
}
