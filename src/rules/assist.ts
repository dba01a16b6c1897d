import type { BaseType } from '../protocol'
import type { Config } from '../tables'
import { Growth, growthOf, total } from './growth'

type Creature = BaseType.CardInfo

/** The type of the assist team. */
export const ASSIST = 5

/** The slot of a creature in the assist team, from 1; 0 outside it. */
export const assistSlotOf = (creature: Creature) => creature.team?.pos[ASSIST - 1] ?? 0

export const qualityOf = (tables: typeof Config, { id }: Creature) =>
  (tables('item')?.[id] ?? tables('card')?.[id])?.quality ?? 0

/** What a kind of condition looks at; others are always met. */
const measures: Record<number, (creature: Creature, tables: typeof Config) => number> = {
  1: (creature) => growthOf(creature, Growth.LEVEL).value,
  2: (creature, tables) => qualityOf(tables, creature),
  3: (creature) => growthOf(creature, Growth.STAR).value,
  4: (creature) => growthOf(creature, Growth.AWAKENING).value,
  5: ({ selfAttr }) => total(selfAttr),
}

/** The conditions of a slot by kind, the base first, and which of them the creature meets. */
export const assistConditions = (tables: typeof Config, slot: number, creature: Creature | undefined) =>
  (tables('spiritHelp')?.[slot]?.condition ?? [])
    .toSorted(([a], [b]) => a - b)
    .map(([kind, threshold, attribute, rate]) => ({
      ...{ kind, threshold, attribute, rate },
      met: !!creature && (measures[kind]?.(creature, tables) ?? threshold) >= threshold,
    }))

/** What the members of the assist team add to the attributes of all others. */
export function assistBonuses(
  tables: typeof Config,
  members: readonly Creature[],
): [attribute: number, amount: number][] {
  const sums = new Map<number, number>()
  for (const member of members) {
    for (const { attribute, rate, met } of assistConditions(tables, assistSlotOf(member), member)) {
      const own = member.attrList.find(({ type }) => type === attribute)
      if (own && met) sums.set(attribute, (sums.get(attribute) ?? 0) + ((own.value ?? 0) * rate) / 10000)
    }
  }
  return [...sums]
}
