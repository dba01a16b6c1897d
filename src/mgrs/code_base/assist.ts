/*
 * Binds the assist rules to the loaded tables, so that callers pass just a slot and a creature.
 */
import type { BaseType } from '../../protocol'
import * as rules from '../../rules/assist'
import { Config } from '../../tables'
import { teamsOf } from './creatures'

type Creature = BaseType.CardInfo

export const { ASSIST, assistSlotOf } = rules

/**
 * Empty places are dropped, so an index in this list is no slot number.
 */
export const assistMembers = () => teamsOf(ASSIST)[0]?.info.filter((member) => member !== undefined) ?? []

export const qualityOf = (creature: Creature) => rules.qualityOf(Config, creature)

export const assistConditions = (slot: number, creature: Creature | undefined) =>
  rules.assistConditions(Config, slot, creature)

/** The attribute that a slot lends, and the creature's share of it in ten-thousandths. */
export function assistShare(slot: number, creature: Creature | undefined) {
  const conditions = assistConditions(slot, creature)
  // Unmet conditions add nothing: 500 and 300 met with 200 unmet give 800, which is 8%.
  const rate = conditions.reduce((sum, { met, rate }) => sum + (met ? rate : 0), 0)
  return { attribute: conditions[0]?.attribute ?? 0, rate }
}
