import type { Unmapped } from '../newReducer'
import { Config } from '../tables'
import { amend } from './forms'

interface Edition {
  id: number
  version: number | undefined
}

interface Votes {
  /** Whether the player has agreed, and has taken the reward: 0 or 1. */
  strategy: (Edition & { agree: number; reward: number })[]
  /** How many players agree. */
  agreeList: (Edition & { count: number })[]
}

interface Heard {
  MsgStrategyAgreeRsp: { id: number; count: number }
  MsgStrategyRwdRsp: { id: number }
}

const edition = (id: number): Edition => ({ id, version: Config('strategy')?.[id]?.version })

function note(state: Partial<Votes>, id: number, done: { agree: 1 } | { reward: 1 }) {
  state.strategy ??= []
  amend(state.strategy, { ...edition(id), agree: 0, reward: 0 }, done, 'id', 'version')
  return state
}

export const reducer: Unmapped<Votes, Heard> = {
  MsgStrategyAgreeRsp(state, { id, count }) {
    state.agreeList ??= []
    amend(state.agreeList, { ...edition(id), count }, { count }, 'id', 'version')
    return note(state, id, { agree: 1 })
  },
  MsgStrategyRwdRsp: (state, { id }) => note(state, id, { reward: 1 }),
}
