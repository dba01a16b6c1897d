import type { BaseType, Dungeons } from '../protocol'
import { Growth, growthOf, total } from './growth'

export const TaskStatus = { open: 1, underWay: 2, finished: 3 } as const
export const ConditionKind = { element: 1, stars: 2, nature: 3, creature: 4, talent: 5 } as const
/** As a condition's `high`. */
export const NO_LIMIT = -1
/** So many creatures go on one task at most. */
export const PARTY = 3

function valuesOf(kind: number, creature: BaseType.CardInfo, elements: readonly number[]): readonly number[] {
  if (kind === ConditionKind.element) return elements
  if (kind === ConditionKind.stars) return [growthOf(creature, Growth.STAR).value]
  if (kind === ConditionKind.nature) return [creature.character]
  if (kind === ConditionKind.creature) return [creature.uid]
  if (kind === ConditionKind.talent) return [total(creature.selfAttr)]
  return []
}

/** The kinds of those conditions that a creature meets; `elements` are its species'. */
export function kindsMet(
  conditions: readonly Dungeons.Condition[],
  creature: BaseType.CardInfo,
  elements: readonly number[] = [],
): number[] {
  const met = conditions.filter(({ id, low, high }) =>
    valuesOf(id, creature, elements).some((value) => value >= low && (high === NO_LIMIT || value <= high)),
  )
  return [...new Set(met.map(({ id }) => id))]
}
