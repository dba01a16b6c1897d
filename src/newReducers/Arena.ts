import type { Reducer, Unmapped } from '../newReducer'
import { merge } from './forms'

type UnmappedMethods = Unmapped<
  { record: unknown; link: unknown; rank: number; point: number; arenaList: unknown[] },
  {
    /** `type` names a field of the state. */
    MsgArenaInfoUpdate: { list?: { type: string; value: number }[] }
    MsgArenaBattleRsp: { record: unknown; link: unknown; ownRank: number; ownPoint: number }
    MsgChangeListRsp: { list: unknown[] }
  }
>

export const reducer: Reducer<'Arena'> & UnmappedMethods = {
  MsgArenaInfoRsp: merge,
  MsgRankListRsp: merge,

  MsgArenaInfoUpdate: (state, { list = [] }) =>
    merge(state, Object.fromEntries(list.map(({ type, value }) => [type, value]))),
  MsgArenaBattleRsp: (state, { record, link, ownRank, ownPoint }) =>
    merge(state, { record, link, rank: ownRank, point: ownPoint }),
  MsgChangeListRsp: (state, { list }) => merge(state, { arenaList: list }),
}
