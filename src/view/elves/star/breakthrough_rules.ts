import { Growth, growthOf } from '../../../mgrs/code_base/creatures'
import { Config } from '../../../tables'
import type { RankRow } from '../../../tables/rows/cardrank'
import { type StepCost, stepCost } from '../steps/step_cost'
import type { Subject } from '../steps/subject'

/** Where a creature stands on the way to its next rank. */
export interface RankStep {
  row: RankRow
  /** How full the gauge is, 0 to 1. */
  share: number
  /** How much fodder it takes, and of which quality. */
  need: number
  quality: number
  cost: StepCost
}

const rows = () => Object.values(Config('cardrank') ?? {})

/** Nothing at the top. */
export function rankStepOf({ creature, card }: Subject): RankStep | undefined {
  const { value: rank, exp } = growthOf(creature, Growth.RANK)
  const steps = rows().filter(({ ranklv }) => ranklv === rank)
  const row = steps[exp]
  if (!row || rank >= (card.maxrank ?? 0)) return undefined
  return {
    row,
    share: steps.length > 1 ? exp / (steps.length - 1) : 0,
    need: row.samename || 1,
    quality: (!row.change && Number(row.inject)) || card.quality,
    // The items of a breakthrough are the server's to settle.
    cost: row.change ? { ...stepCost(row.consumes), items: [] } : stepCost(row.lighten),
  }
}

export const rankPages = () => rows().filter(({ change, ranklv }) => change && ranklv > 0)

/** How many pages a species may leaf through, from grade 2 on. */
const PAGES_BY_GRADE = [2, 3, 4, 6, 7, 8, 9, 10, 12, 12]

export const pageCount = (assess: number) =>
  Math.min(rankPages().length, PAGES_BY_GRADE[assess - 2] ?? Number.POSITIVE_INFINITY)

export function firstPage({ ranklv, change }: RankRow): number {
  const page = Math.max(0, ranklv - 1)
  return change && page > 0 && rankPages()[page + 1] ? page + 1 : page
}
