import type { Unmapped } from '../newReducer'
import { merge } from './forms'

interface Heard {
  MsgBattleListInfoRsp: object
  MsgRaceRefreshListRsp: { list?: unknown[] }
  MsgGetRaceRankRsp: { list?: unknown[] }
  MsgRaceUpdateRankRsp: { rank?: unknown[] }
}

export const reducer: Unmapped<{ list: unknown[]; rank: unknown[] }, Heard> = {
  MsgBattleListInfoRsp: merge,
  MsgRaceRefreshListRsp: (state, { list = [] }) => merge(state, { list }),
  MsgGetRaceRankRsp: (state, { list = [] }) => merge(state, { list }),
  MsgRaceUpdateRankRsp: (state, { rank = [] }) => merge(state, { rank }),
}
