import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { Growth, getTeamFunc, growthOf } from './creatures'
import { bonusesOf, type StatBasis } from './stat_bonuses'

/** Species columns of the attributes: HP, the attacks, the defences and speed. */
const baseColumns = ['hp', 'phyattack', 'speattack', 'phydefense', 'spedefense', 'speed'] as const

/** The growth that each step raises by one. */
const steps = [Growth.LEVEL, Growth.STAR, Growth.AWAKENING, Growth.EVOLUTION, Growth.GIANT, Growth.ANCIENT]

/** A creature's attribute (0 to 5) from its species, its own values, its growth and all bonuses. */
export function creatureStat(basis: StatBasis, attribute: number) {
  let flat = baseStat(basis, attribute)
  let perTenThousand = 0
  for (const [id, value, flag] of bonusesOf(basis)) {
    if (id !== attribute + 1) continue
    if (flag) perTenThousand += value
    else flat += Math.floor(value)
  }
  return Math.floor(flat * (1 + perTenThousand / 10000))
}

function baseStat({ tables, creature, growth }: StatBasis, attribute: number) {
  const species = tables('card')?.[creature.id]
  if (!species) return 0
  const numbers = (id: number) =>
    String(tables('configvalue')?.[id]?.content ?? '')
      .split('|')
      .map(Number)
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

/**
 * A creature's attribute (0 to 5) after one more step: 0 level, 1 star, 2 awakening, 3 evolution,
 * 4 giant level, 5 super-ancient level; any other step shows it as it is.
 */
export function getUpLevelFunc(uid: number, step: number, attribute: number) {
  const creature = zqx.NewStore.getData('bagInfo').cardUidData?.[uid]
  if (!creature) return 0
  const growth: Record<number, number> = {}
  for (const type of Object.values(Growth)) growth[type] = growthOf(creature, type).value
  growth[Growth.GIANT] = growthOf(creature, Growth.GIANT).exp
  const raised = steps[step]
  if (raised) growth[raised]! += 1

  const spirit = zqx.DataMgr.getDataInst('Spirit')
  const assisting = getTeamFunc(5, 0)?.some((member) => member?.uid === uid)
  return creatureStat(
    {
      tables: Config,
      store: (key) => zqx.NewStore.getData(key),
      creature,
      growth,
      place: spirit.getMainTeamPos(uid),
      assist: assisting ? [] : spirit.getCheerTeamPos(),
    },
    attribute,
  )
}
