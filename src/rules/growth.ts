import type { BaseType } from '../protocol'
import type { Config } from '../tables'

type Creature = BaseType.CardInfo

/** Growth types of a creature; the giant form has its kind as value and its level as exp. */
export const Growth = {
  LEVEL: 1,
  INTIMACY: 2,
  STAR: 3,
  AWAKENING: 4,
  RANK: 5,
  EVOLUTION: 6,
  GIANT: 7,
  ANCIENT: 8,
} as const

/** A creature's growth of one type, 0 where it has none. */
export function growthOf(creature: Partial<Pick<Creature, 'cultureAttr'>> | undefined, type: number) {
  const {
    value = 0,
    exp = 0,
    itemAdd = 0,
    limitAdd = 0,
  } = creature?.cultureAttr?.find((growth) => growth.type === type) ?? {}
  return { value, exp, itemAdd, limitAdd }
}

/** The numbers of a row of `configvalue`. */
export const numbersOf = (tables: typeof Config, id: number) =>
  String(tables('configvalue')?.[id]?.content ?? '')
    .split('|')
    .map(Number)

export const rowsOf = <Row>(table: Record<string, Row> | null | undefined) => Object.values(table ?? {})

/** The sum of individual values or of efforts. */
export const total = (values: readonly BaseType.TypeData[]) =>
  values.reduce((sum, { value = 0 }) => sum + value, 0)

/** The level that a pool of experience leads to, `top` at most, and its price. The first step counts in any case. */
export function levelsWithin(tables: typeof Config, from: number, top: number, pool: number) {
  const expAt = (level: number) => tables('cardlevel')?.[level]?.exp ?? 0
  let [level, price] = [from + 1, expAt(from)]
  while (level < top && price + expAt(level) <= pool) price += expAt(level++)
  return { level, price }
}

/** The first of the six stones that raise effort values. */
export const EFFORT_STONE = 6027
const EFFORT_CAP = 10192

/** How far a creature's effort value of an attribute can rise. */
export function effortCap(tables: typeof Config, creature: Creature, attribute: number) {
  const [base = 0] = numbersOf(tables, EFFORT_CAP)
  const star = growthOf(creature, Growth.STAR).value
  const rank = growthOf(creature, Growth.RANK).value
  const byStar = star ? (tables('cardstar')?.[star]?.effort ?? 0) : 0
  const byRank = Object.values(tables('cardrank') ?? {})
    .filter(({ change, ranklv }) => change && ranklv < rank)
    .reduce((sum, { strive = 0 }) => sum + strive, 0)
  const trained = creature.effortAttr.find(({ type }) => type === attribute)?.limitAdd ?? 0
  return base + byStar + byRank + trained
}
