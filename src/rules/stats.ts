import type { BaseType } from '../protocol'
import { Growth, growthOf, numbersOf } from './growth'
import { bonusesOf, type StatBasis } from './stat_bonuses'

/** Species columns of the attributes: HP, the attacks, the defences and speed. */
export const baseColumns = ['hp', 'phyattack', 'speattack', 'phydefense', 'spedefense', 'speed'] as const

/** The `growth` of a creature's basis, as it stands. */
export function growthValues(creature: BaseType.CardInfo): Record<number, number> {
  const values = Object.values(Growth).map((type) => [type, growthOf(creature, type).value])
  return { ...Object.fromEntries(values), [Growth.GIANT]: growthOf(creature, Growth.GIANT).exp }
}

/** A creature's attribute (0 to 5) from its species, its own values, its growth and all bonuses. */
export function creatureStat(basis: StatBasis, attribute: number, bonuses = bonusesOf(basis)) {
  let flat = baseStat(basis, attribute)
  let perTenThousand = 0
  for (const [id, value, flag] of bonuses) {
    if (id !== attribute + 1) continue
    if (flag) perTenThousand += value
    else flat += Math.floor(value)
  }
  return Math.floor(flat * (1 + perTenThousand / 10000))
}

function baseStat({ tables, creature, growth }: StatBasis, attribute: number) {
  const species = tables('card')?.[creature.id]
  if (!species) return 0
  const numbers = (id: number) => numbersOf(tables, id)
  /** The factor that a constant lists for a value from 1. */
  const factor = (id: number, value = 0) => numbers(id)[value - 1] ?? 0

  const [R = 0, K = 0, N = 0, M = 1, L = 0, T = 1, A = 0, F = 0] = numbers(attribute === 0 ? 10381 : 10382)
  const level = growth[Growth.LEVEL] ?? 0
  const inborn = species[baseColumns[attribute]!] + (creature.selfAttr[attribute]?.value ?? 0) * K
  const trained = inborn * (N + level / M) + (creature.effortAttr[attribute]?.value ?? 0) + L
  const grown =
    level + factor(10169, species.quality) + factor(10181, species.quality) * (growth[Growth.EVOLUTION] ?? 0)
  const raised =
    F +
    factor(10170, growth[Growth.STAR]) +
    factor(10180, growth[Growth.AWAKENING]) +
    factor(10222, growth[Growth.RANK])
  return Math.floor(R * ((trained * grown) / T + A) * raised * factor(10183, species.assess))
}
