import type { State, StoreKey } from '../newReducer'
import type { BaseType } from '../protocol'
import type { Config } from '../tables'
import type { Bonus } from '../tables/columns'
import { Growth, growthOf, rowsOf } from './growth'

/** What a creature's bonuses depend on. */
export interface StatBasis {
  tables: typeof Config
  store<Key extends StoreKey>(key: Key): State<Key>
  creature: BaseType.CardInfo
  /** Growth values by type; the giant form's is its level. */
  growth: Record<number, number>
  /** The creature's place in its battle team's formation, 0 when it has none. */
  place: number
  /** What the assist team gives to creatures outside it. */
  assist: Bonus[]
}

type Item = BaseType.BagData

/** The values that a single item has got beside those of its kind. */
const ownValues = (item: Item): Bonus[] =>
  item.equipdata.map(({ type, value = 0, percent }) => [type, value, Number(percent ?? 0)])

const wornBy = ({ uid }: BaseType.CardInfo, bag: Item[] = []) =>
  bag.filter((item) => item.enter && item.owner === uid)

function trainerLevel({ tables, store }: StatBasis): Bonus[] {
  const row = tables('protagonist')?.[store('roleInfo').roleData?.lv ?? 0]
  return row?.property?.map(([, value], i) => [i + 1, value]) ?? []
}

/** A piece's strengthening counts for the attributes that the piece itself raises. */
function trainerEquipment({ tables, store }: StatBasis): Bonus[] {
  const strengthened = store('equipStrengData').list ?? []
  return (store('equipData').list ?? []).flatMap(({ id, uid }) => {
    const row = tables('equipment')?.[id]
    const strength = strengthened
      .filter(({ type, value }) => value && type === row?.type)
      .flatMap(({ value = 0 }) => tables('equipmentlv')?.[value]?.attr ?? [])
    const main = (row?.initial ?? []).flatMap((bonus) => [
      bonus,
      ...strength.filter(([attribute]) => attribute === bonus[0]),
    ])
    const own = store('bagInfo').mapBag?.filter((item) => item.uid === uid) ?? []
    return [...main, ...own.flatMap(ownValues)]
  })
}

function allEquipment({ tables, store }: StatBasis): Bonus[] {
  const levels = store('equipStrengData').list?.map(({ value = 0 }) => value) ?? []
  const lowest = levels.length > 0 ? Math.min(...levels) : 10000
  return tables('equipmentMaster')?.[lowest - (lowest % 10)]?.attribute ?? []
}

const outfits = ({ tables, store }: StatBasis): Bonus[] =>
  (store('wardrobeInfo').list ?? []).flatMap(({ id }) => tables('wardrobe')?.[id]?.attr1 ?? [])

/** What a creature is to become will be collected, too. */
function collectionSets({ tables, store, creature }: StatBasis): Bonus[] {
  const collected = store('AtlasData').atlasList ?? []
  return Object.entries(tables('atlas') ?? {}).flatMap(([id, { combination, property }]) => {
    const info = collected[Number(id) - 1]?.info
    if (!info || !combination) return []
    const isNew = combination.includes(creature.id) && !info.includes(creature.id)
    return info.length + Number(isNew) === combination.length ? (property ?? []) : []
  })
}

/** Counts only for a creature that stands in a battle team. Its skill book lies in the same bag. */
function creatureEquipment({ tables, store, creature }: StatBasis): Bonus[] {
  const rows = tables('cardequipment')
  const item = wornBy(creature, store('bagInfo').mapBag).find(({ id }) => rows?.[id])
  if (!creature.team?.pos[0] || !item) return []
  const level = growthOf(item, Growth.LEVEL).value
  return [...(rows?.[item.id]?.attr?.[level] ?? []), ...ownValues(item)]
}

const carriedItems = ({ tables, store, creature }: StatBasis): Bonus[] =>
  wornBy(creature, store('bagInfo').carryBag).flatMap(({ id }) => tables('cardcarry')?.[id]?.attribute ?? [])

const powerStones = ({ store, creature }: StatBasis): Bonus[] =>
  wornBy(creature, store('bagInfo').stoneBag).flatMap(ownValues)

const assistTeam = ({ assist }: StatBasis) => assist

function formation({ tables, store, creature, place }: StatBasis): Bonus[] {
  const team = store('teamInfo').list?.findLast(({ form }) => form?.stand.includes(creature.uid))
  const row = rowsOf(tables('embattle')).find(
    ({ type, lv }) => type === team?.form?.formId && lv === team.formInfo[0],
  )
  // A spot without effects may have 0 in place of a list.
  return row?.attribute?.[place - 1] || []
}

function rankInjection({ tables, creature }: StatBasis): Bonus[] {
  const rank = growthOf(creature, Growth.RANK)
  return rowsOf(tables('cardrank')).flatMap(({ ranklv, exp, attributes }) =>
    ranklv === rank.value && exp < rank.exp ? (attributes ?? []) : [],
  )
}

function giantForm({ tables, creature, growth }: StatBasis): Bonus[] {
  const kind = growthOf(creature, Growth.GIANT).value
  if (!kind) return []
  return rowsOf(tables('cardgiant')).flatMap(({ type, lv, attribute }) =>
    type === kind && lv === growth[Growth.GIANT] ? (attribute ?? []) : [],
  )
}

/** A title counts once it is won. */
const titles = ({ tables, store }: StatBasis): Bonus[] =>
  (store('titleInfo').list ?? [])
    .filter(({ acitived }) => acitived)
    .flatMap(({ id }) => rowsOf(tables('title')).filter((row) => row.id === id))
    .flatMap(({ attr }) => attr ?? [])

function guildFossils({ tables, store, place }: StatBasis): Bonus[] {
  const suits = store('FossilData').fossilSuitInfo ?? []
  const whole = suits.flatMap(({ type, level }) => {
    const row = level
      ? rowsOf(tables('alliancefossilsuit')).find((suit) => suit.type === type && suit.lv === level)
      : undefined
    return [...(row?.attr ?? []), ...(row?.extraattr ?? [])]
  })
  const rows = rowsOf(tables('alliancefossil'))
  const pieces = suits
    .flatMap(({ itemInfo }) => itemInfo)
    .flatMap(({ itemId, level }) => {
      const fits = (row: (typeof rows)[number]) =>
        row.itemid === itemId && row.lv === level && row.position?.includes(place)
      return rows.find(fits)?.attr ?? []
    })
  return [...whole, ...pieces]
}

/** An activated stone counts a hundredth of its percentage. */
const activeStones = ({ tables, store }: StatBasis): Bonus[] =>
  (store('Burrstone').stoneInfo ?? [])
    .filter(({ stoneStatus }) => stoneStatus !== 0)
    .flatMap(({ stoneId }) =>
      rowsOf(tables('alliburrstone')).filter(({ itemid, type }) => itemid === stoneId && type === 1),
    )
    .flatMap(({ attribute: bonus }): Bonus[] => {
      if (!bonus) return []
      const [attribute, value, flag] = bonus
      return [[attribute, flag ? value / 100 : value, flag]]
    })

function plateResearch({ tables, store }: StatBasis): Bonus[] {
  const { burrStatus, burrLv = 0 } = store('Burrstone').burrInfo ?? {}
  if (burrStatus !== 1 || burrLv <= 0) return []
  return rowsOf(tables('alliburrstonelvup')).find(({ id }) => id === burrLv)?.attr ?? []
}

function stoneBadges({ tables, store, place }: StatBasis): Bonus[] {
  const rows = rowsOf(tables('allibadgelvup'))
  return (store('Burrstone').stoneInfo ?? [])
    .filter(({ stoneStatus }) => stoneStatus !== 1)
    .flatMap(({ badgeInfo }) => badgeInfo)
    .flatMap(({ badgeId, badgeLv }) => {
      const fits = (row: (typeof rows)[number]) =>
        row.itemid === badgeId && row.level === badgeLv && row.located?.includes(place)
      return rows.find(fits)?.attr ?? []
    })
}

/** A stone's lowest badge decides over the whole set. */
const badgeSets = ({ tables, store }: StatBasis): Bonus[] =>
  (store('Burrstone').stoneInfo ?? []).flatMap(({ stoneId, badgeInfo }) => {
    const lowest = badgeInfo.length > 0 ? Math.min(...badgeInfo.map(({ badgeLv }) => badgeLv)) : 10000
    const rows = rowsOf(tables('allibadgecharacter'))
    return (
      rows.find(({ itemid, level, special }) => itemid === stoneId && level === lowest && special)?.special ??
      []
    )
  })

/** The rest of the stone plate counts only with an active stone. */
function stonePlate(basis: StatBasis): Bonus[] {
  const stones = activeStones(basis)
  if (stones.length === 0) return []
  return [...stones, ...plateResearch(basis), ...stoneBadges(basis), ...badgeSets(basis)]
}

function ancientForm({ tables, growth }: StatBasis): Bonus[] {
  const level = growth[Growth.ANCIENT]
  return (level && tables('superancient')?.[level]?.attr) || []
}

/** A nature always counts per ten thousand. */
const nature = ({ tables, creature }: StatBasis): Bonus[] =>
  tables('character')?.[creature.character]?.attr?.map(([attribute, value]) => [attribute, value, 1]) ?? []

const sources = [
  trainerLevel,
  trainerEquipment,
  allEquipment,
  outfits,
  collectionSets,
  creatureEquipment,
  carriedItems,
  powerStones,
  assistTeam,
  formation,
  rankInjection,
  giantForm,
  titles,
  guildFossils,
  stonePlate,
  ancientForm,
  nature,
]

/** Everything that the trainer, the gear, the teams, the guild and the collections add. */
export const bonusesOf = (basis: StatBasis) => sources.flatMap((source) => source(basis))
