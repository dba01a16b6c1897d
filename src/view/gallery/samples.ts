import type { RewardLine } from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'

const ITEMS = [1, 2, 6037, 6034, 6051, 6063, 6036, 6022, 6044, 1011, 6035]

/** So many rewards of the stand-in world. */
export const someGoods = (length: number) =>
  ITEMS.slice(0, length).map((id, at) => ({ id, count: [120, 250000, 2, 15][at % 4]! }))

export const heard = (what: string) => () => tell(what)

/** A goal in each state. */
export const someLines = (title: (goal: number) => string): RewardLine[] =>
  [
    { goal: 60, status: 2, rewards: 2 },
    { goal: 300, status: 1, rewards: 3 },
    { goal: 600, status: 1, rewards: 2 },
    { goal: 1200, status: 0, rewards: 4, go: heard('Go') },
    { goal: 5000, status: 0, rewards: 8 },
  ].map(({ goal, rewards, ...state }) => ({
    ...state,
    title: title(goal),
    rewards: someGoods(rewards),
    progress: [680, goal],
    claim: heard('Claim'),
  }))
