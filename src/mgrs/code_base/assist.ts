import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { Growth, growthOf, teamsOf } from './creatures'

type Creature = BaseType.CardInfo

/** The type of the assist team. */
export const ASSIST = 5

/** The slot of a creature in the assist team, from 1; 0 outside it. */
export const assistSlotOf = (creature: Creature) => creature.team?.pos[ASSIST - 1] ?? 0

export const assistMembers = () => teamsOf(ASSIST)[0]?.info.filter((member) => member !== undefined) ?? []

export const qualityOf = ({ id }: Creature) => (Config('item')?.[id] ?? Config('card')?.[id])?.quality ?? 0

/** What a kind of condition looks at; others are always met. */
const measures: Record<number, (creature: Creature) => number> = {
  1: (creature) => growthOf(creature, Growth.LEVEL).value,
  2: qualityOf,
  3: (creature) => growthOf(creature, Growth.STAR).value,
  4: (creature) => growthOf(creature, Growth.AWAKENING).value,
  5: ({ selfAttr }) => selfAttr.reduce((sum, { value = 0 }) => sum + value, 0),
}

/** The conditions of a slot by kind, the base first, and which of them the creature meets. */
export const assistConditions = (slot: number, creature: Creature | undefined) =>
  (Config('spiritHelp')?.[slot]?.condition ?? [])
    .toSorted(([a], [b]) => a - b)
    .map(([kind, threshold, attribute, rate]) => ({
      ...{ kind, threshold, attribute, rate },
      met: !!creature && (measures[kind]?.(creature) ?? threshold) >= threshold,
    }))

/** The attribute that a slot lends, and the creature's share of it in ten-thousandths. */
export function assistShare(slot: number, creature: Creature | undefined) {
  const conditions = assistConditions(slot, creature)
  const rate = conditions.reduce((sum, { met, rate }) => sum + (met ? rate : 0), 0)
  return { attribute: conditions[0]?.attribute ?? 0, rate }
}
