import { Config } from '../../tables'
import { SLOTS, TOP_LEVEL } from './piece'

const TIER = 10

const nextTier = (level: number) => TIER * Math.floor(level / TIER + 1)

/** The level at which a slot has done its share for the next tier. */
export const goalOf = (level: number) => Math.min(nextTier(level), TOP_LEVEL)

/** The tier that the levels of the worn pieces' slots have reached, and the next unless all are at the top. */
export function mastery(levels: readonly number[]) {
  const lowest = levels.length < SLOTS.length ? 0 : Math.min(...levels)
  const rowAt = (tier: number) =>
    Config('equipmentMaster')?.[tier] ?? Config('equipmentMaster')?.[tier - TIER]
  return {
    reached: rowAt(nextTier(lowest) - TIER),
    next: lowest >= TOP_LEVEL ? undefined : rowAt(nextTier(lowest)),
  }
}
