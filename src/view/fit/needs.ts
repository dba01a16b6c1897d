import type { Translated } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Growth, growthOf, total } from '../../rules/growth'
import type { FitNeed, FitRow } from '../../tables/rows/cardfit'

type Creature = BaseType.CardInfo

declare module '../../newStore' {
  interface DesignEvents {
    /** Another recipe was chosen. */
    'update-topItem': FitRow
    /** Every recipe's cell drops its ring. */
    'update-fitTop': undefined
    /** The creature that this recipe makes is to stand on the stage. */
    'update-fitRole': FitRow
    /** A slot of the recipe was tapped. */
    'update-bottomItem': { slot: number }
    /** A creature was picked for that slot. */
    'update-fitConsume': Creature
    /** The slot has accepted it. */
    'update-fit-btncurrency': Creature
    closeFit: undefined
  }
}

const grown = (type: number) => (creature: Creature) => growthOf(creature, type).value

/** What a slot asks of a creature, in the order of its numbers. */
const MEASURES: readonly [name: Translated, of: (creature: Creature) => number][] = [
  [['等级', 'Level', '레벨'], grown(Growth.LEVEL)],
  [['星级', 'Stars', '성급'], grown(Growth.STAR)],
  [['觉醒', 'Awakening', '각성'], grown(Growth.AWAKENING)],
  [['进化', 'Evolution', '진화'], grown(Growth.EVOLUTION)],
  [['个体值', 'Potential', '개체값'], ({ selfAttr }) => total(selfAttr)],
]

export const needsOf = ([, ...least]: FitNeed) =>
  MEASURES.map(([name, of], at) => ({ name, of, needed: least[at] ?? 0 }))

export const meets = (creature: Creature, need: FitNeed) =>
  needsOf(need).every(({ of, needed }) => of(creature) >= needed)
