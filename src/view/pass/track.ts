// The rules of the pass's levels.
import { type Amount, amountsOf, ClaimStatus } from '../../core/kit'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import type { BaseType } from '../../protocol'
import type { Pass } from './waiting'

export interface Prize {
  pos: number
  status: number
  rewards: Amount[]
}

export interface Level {
  /** From 1. */
  level: number
  free: Prize
  premium: Prize
  /** The premium pass is active. */
  act: boolean
}

export function levelsOf(
  { data, rwdList, buyList }: Pick<Pass, 'data' | 'rwdList' | 'buyList'>,
  rows: readonly RewardRow[],
): Level[] {
  const prizeOf = ({ pos = 0, status = 0 }: Partial<BaseType.IntAwdStatus> = {}): Prize => ({
    pos,
    status,
    rewards: amountsOf(rows.find(({ key }) => key === pos)?.reward),
  })
  return rwdList.map((free, at) => ({
    level: at + 1,
    free: prizeOf(free),
    premium: prizeOf(buyList[at]),
    act: !!data.act,
  }))
}

/** Of one level, the premium one first. */
export const readyPrizes = ({ free, premium, act }: Level) =>
  (act ? [premium, free] : [free]).filter(({ status }) => status === ClaimStatus.ready)

/** The index of the next fifth level below what a list shows that is scrolled by so many rows. */
export function pinnedIndex(rowsScrolled: number, levels: number): number {
  const milestone = Math.ceil(Math.ceil(Math.max(0, rowsScrolled) + 2.5) / 5)
  return Math.min(5 * milestone, levels) - 1
}

/** Each item once, with all its counts: the first in the middle, the later ones to its right and left by turns. */
export function merged(items: readonly Amount[]): Amount[] {
  const counts = new Map<number, number>()
  for (const { id, count } of items) counts.set(id, count + (counts.get(id) ?? 0))
  const line: Amount[] = []
  for (const [id, count] of counts) line[line.length % 2 ? 'push' : 'unshift']({ id, count })
  return line
}

const unreached = ({ status, rewards }: Prize) => (status === ClaimStatus.unreached ? rewards : [])

export const premiumAhead = (levels: readonly Level[]) =>
  merged(levels.flatMap(({ premium }) => unreached(premium)))

/** What buying these levels brings. */
export const gainsOf = (levels: readonly Level[]) =>
  merged(
    levels.flatMap(({ free, premium, act }) => {
      if (!act) return unreached(free)
      return premium.status === ClaimStatus.unreached ? [...premium.rewards, ...unreached(free)] : []
    }),
  )
