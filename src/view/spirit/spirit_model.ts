import type { StatValue } from '../../core/kit'
import type { BaseType } from '../../protocol'
import { Growth, growthOf, total } from '../../rules/growth'
import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'

export type Creature = BaseType.CardInfo

const CAPACITY = 10184
/** The row of `attribute` that names the first of the sums. */
const SUMS = 201

export const ownedCreatures = () => zqx.NewStore.getData('bagInfo').cardBag ?? []
export const bagCount = () => `${ownedCreatures().length}/${configNumber(CAPACITY)}`
export const powerOf = ({ power }: Creature) => zqx.CodeBase.formatNumToBig(power, 1)

export const getCultureByType = (creature: Creature, type: number) => growthOf(creature, type)

export const getPropArr = (type: number, { attrList }: Creature) => ({
  type,
  value: attrList.find((entry) => entry.type === type)?.value ?? 0,
})

/** An attribute at the creature's level, or at the next. */
export const getAllPropValue = (creature: Creature, level: number, type: number) =>
  level > growthOf(creature, Growth.LEVEL).value
    ? zqx.CodeBase.getUpLevelFunc(creature.uid, 0, type - 1)
    : getPropArr(type, creature).value

export const getSkillsByType = ({ skill }: Creature, type: number) =>
  skill.find((entry) => entry.type === type)?.skillId ?? []

const sum = (at: number, value: number): StatValue => ({ type: SUMS + at, value })

export const getSpiritAllInfo = (creature: Creature) => ({
  level: getCultureByType(creature, Growth.LEVEL),
  starLevel: getCultureByType(creature, Growth.STAR),
  breakthrough: getCultureByType(creature, Growth.RANK),
  stats: [1, 5, 2, 4, 3, 6].map((type) => getPropArr(type, creature)),
  individualValue: sum(0, total(creature.selfAttr)),
  raceValue: sum(1, Config('card')?.[creature.id]?.allup ?? 0),
  effortValue: sum(2, total(creature.effortAttr)),
  intimateValue: sum(3, getCultureByType(creature, Growth.INTIMACY).value),
})

/** The experience that leads from one level to a higher one. */
export const expBetween = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, step) => Config('cardlevel')?.[from + step]?.exp ?? 0).reduce(
    (all, exp) => all + exp,
    0,
  )

export function natureOf(id: number) {
  const [name, first, second] = ['name', 'des1', 'des2'].map((column) =>
    zqx.CodeBase.getConfigRealStr(Config('character')?.[id], column),
  )
  return { name, effect: first === second ? first : `${first}   ${second}` }
}
