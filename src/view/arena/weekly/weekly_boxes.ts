import { ClaimStatus } from '../../../core/kit'
import { Config } from '../../../tables'
import type { RewardList } from '../../../tables/columns'
import { zqx } from '../../../zqx'

export interface WeeklyBox {
  /** From 1. */
  pos: number
  /** The challenges that it takes. */
  count: number
  reward: RewardList
  status: number
  /** It can be claimed now. */
  isClick: boolean
}

declare module '../../../newStore' {
  interface DesignEvents {
    /** A box was tapped. */
    arena_ladder_reward: WeeklyBox
    arena_ladder_reward_select: { pos: number; isShow: boolean }
  }
}

const MOST_COUNTED = 40
const [FIRST_SEGMENT, SEGMENT] = [50, 120]

const weekly = () => zqx.NewStore.getData('ZuvoWeeklyRewardData')

export const challengesCounted = () => Math.min(MOST_COUNTED, weekly().weeklyCount ?? 0)

export function weeklyBoxes(): WeeklyBox[] {
  const { weeklyCount = 0, weeklyReward = [] } = weekly()
  return Object.values(Config('arearankward') ?? {}).map(({ id, count, reward }) => {
    const { pos, status } = weeklyReward[id - 1] ?? { pos: id, status: ClaimStatus.unreached }
    return { pos, count, reward, status, isClick: status === ClaimStatus.ready && weeklyCount >= count }
  })
}

/** "25/40" */
export const weeklyProgress = () =>
  `${challengesCounted()}/${Math.max(0, ...weeklyBoxes().map(({ count }) => count))}`

/** Where a box stands along the bar, in pixels. */
export const placeOfBox = (index: number) => (index < 0 ? 0 : FIRST_SEGMENT + SEGMENT * index)

/** How far the bar is filled; the segment that is under way counts from 0, not from the box before it. */
export function filledLength(challenges: number, goals: readonly number[]): number {
  const next = goals.findIndex((goal) => goal >= challenges)
  if (next < 0) return placeOfBox(goals.length - 1)
  return placeOfBox(next - 1) + ((next ? SEGMENT : FIRST_SEGMENT) * challenges) / (goals[next] || 1)
}
