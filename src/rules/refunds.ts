import type { BaseType } from '../protocol'
import type { Config } from '../tables'
import type { RewardList } from '../tables/columns'
import { EFFORT_STONE, Growth, growthOf, numbersOf, rowsOf } from './growth'

type Creature = BaseType.CardInfo

export interface Amount {
  id: number
  count: number
}

/** The tables, and how their lists of costs are read. */
export interface Ledger {
  tables: typeof Config
  amountsOf(list: RewardList | undefined): Amount[]
}

const DIAMONDS = 1
const COINS = 2
export const EXPERIENCE = 4
const LOVE_ITEM = 7019

/** The percentages that come back: ordinary, perfect. */
const SHARES = 10163
/** The kinds of resources that a rebirth returns; the last is the super-ancient material. */
const RESOURCES = 10397

const grown = (creature: Creature, type: number) => growthOf(creature, type).value
const isMaterial = ({ id }: Amount) => id !== DIAMONDS && id !== COINS

/** One amount for each id, in the order of their first mention. */
export function summed(amounts: readonly Amount[]): Amount[] {
  const sums = new Map<number, number>()
  for (const { id, count } of amounts) sums.set(id, (sums.get(id) ?? 0) + count)
  return [...sums].map(([id, count]) => ({ id, count }))
}

const shareOf = ({ tables }: Ledger, perfect: boolean) => {
  const percent = numbersOf(tables, SHARES)[perfect ? 1 : 0] ?? 0
  return ({ id, count }: Amount): Amount => ({ id, count: Math.floor((count * percent) / 100) })
}

/** What a creature's level and its intimacy have cost. */
function spentOnLevels({ tables, amountsOf }: Ledger, creature: Creature): Amount[] {
  const rowAt = (type: number) =>
    grown(creature, type) > 1 ? tables('cardlevel')?.[grown(creature, type)] : undefined
  return [
    { id: EXPERIENCE, count: rowAt(Growth.LEVEL)?.returnexp ?? 0 },
    { id: LOVE_ITEM, count: amountsOf(rowAt(Growth.INTIMACY)?.returnqm)[0]?.count ?? 0 },
  ]
}

const spentOnStars = ({ tables, amountsOf }: Ledger, creature: Creature) =>
  Object.entries(tables('cardstar') ?? {}).flatMap(([star, { consume }]) =>
    Number(star) <= grown(creature, Growth.STAR) && grown(creature, Growth.STAR) > 0
      ? amountsOf(consume)
      : [],
  )

/** What the release of a creature returns. */
export function releaseRefund(ledger: Ledger, creature: Creature): Amount[] {
  const own = ledger.amountsOf(ledger.tables('item')?.[creature.id]?.sellreturn)
  const levels = spentOnLevels(ledger, creature).filter(({ id }) => own.some((each) => each.id === id))
  const stars = spentOnStars(ledger, creature).filter(({ id }) => id !== COINS)
  return summed([...own, ...[...levels, ...stars].map(shareOf(ledger, false))])
}

/** Rank, giant form and super-ancient level alone don't count. */
export const canBeReborn = (creature: Creature) =>
  !creature.enter &&
  (creature.effortAttr.some(({ itemAdd = 0 }) => itemAdd > 0) ||
    [Growth.LEVEL, Growth.INTIMACY].some((type) => grown(creature, type) > 1) ||
    [Growth.STAR, Growth.AWAKENING, Growth.EVOLUTION].some((type) => grown(creature, type) > 0))

function spentCopies({ tables }: Ledger, creature: Creature): number {
  const awakenings = tables('card')?.[creature.id]?.maxawaken ? grown(creature, Growth.AWAKENING) : 0
  return rowsOf(tables('cardawaken'))
    .filter(({ cardid, awaken }) => cardid === creature.id && awaken < awakenings)
    .reduce((sum, { samename = 0 }) => sum + samename, grown(creature, Growth.RANK))
}

function giantCosts({ tables }: Ledger, creature: Creature) {
  const { value: direction, exp: level } = growthOf(creature, Growth.GIANT)
  const table = tables('cardgiant') ?? {}
  if (!direction || !tables('card')?.[creature.id]?.cangiant) return []
  return Object.entries(table)
    .filter(([, { type }]) => type === direction)
    .flatMap(([key, { lv, cost }]) => [
      lv === 0 ? table[Number(key) + 1]?.cost : undefined,
      lv < level ? cost : undefined,
    ])
}

/** The materials that a rebirth returns: copies of the creature in full, the rest by its share. */
export function rebirthMaterials(ledger: Ledger, creature: Creature, perfect: boolean): Amount[] {
  const { tables, amountsOf } = ledger
  const total = (costs: (RewardList | undefined)[]) =>
    summed(costs.flatMap((cost) => amountsOf(cost)).filter(isMaterial))
  const rank = growthOf(creature, Growth.RANK)
  const evolutions = grown(creature, Growth.EVOLUTION)
  const injections = rowsOf(tables('cardrank')).filter(
    ({ ranklv, exp }) => ranklv < rank.value || (ranklv === rank.value && exp < rank.exp),
  )
  const steps = rowsOf(tables('cardevolution')).filter(
    ({ cardid, lv }) => cardid === creature.id && lv < evolutions,
  )
  const spent = [
    ...total(injections.map(({ lighten }) => lighten)),
    ...creature.effortAttr.map(({ type, itemAdd = 0 }) => ({ id: EFFORT_STONE + type - 1, count: itemAdd })),
    ...total(steps.map(({ consume }) => consume?.[0])),
    ...total(giantCosts(ledger, creature)),
  ]
  const copies = { id: creature.id, count: spentCopies(ledger, creature) }
  return [copies, ...spent.map(shareOf(ledger, perfect))].filter(({ count }) => count > 0)
}

/** The resources that a rebirth returns, each kind also with 0; without a creature, the bare kinds. */
export function rebirthResources(ledger: Ledger, creature: Creature | undefined, perfect: boolean): Amount[] {
  const kinds = numbersOf(ledger.tables, RESOURCES)
  const ancient = creature ? grown(creature, Growth.ANCIENT) : 0
  const fodder = Object.entries(ledger.tables('superancient') ?? {})
    .filter(([level]) => Number(level) > 0 && Number(level) < ancient)
    .map(([, { cardnum = 0 }]) => ({ id: kinds.at(-1)!, count: cardnum }))
  const spent = creature
    ? [...spentOnLevels(ledger, creature), ...spentOnStars(ledger, creature).filter(isMaterial), ...fodder]
    : []
  const shown = ancient > 1 ? kinds : kinds.slice(0, -1)
  const all = [...shown.map((id) => ({ id, count: 0 })), ...spent.filter(({ id }) => shown.includes(id))]
  return summed(all).map(shareOf(ledger, perfect))
}
