import { roleData } from '../../mgrs/code_base/role'
import { Config } from '../../tables'
import type { AtlasRow } from '../../tables/rows/atlas'
import type { SpeciesRow } from '../../tables/rows/card'
import { zqx } from '../../zqx'

const collection = () => zqx.NewStore.getData('AtlasData')

export const isRegistered = (species: number) => !!collection().list?.includes(species)

/** The trainer's degree is too low to see it. */
export const isVeiled = ({ unlock = 0 }: SpeciesRow) => unlock > (roleData().trainerlv ?? 0)

/** The species that the player may see, the commonest first. */
export const listedSpecies = () =>
  Object.entries(Config('card') ?? {})
    .filter(([, card]) => card.block !== 1 && !isVeiled(card))
    .map(([id, card]) => ({ id: Number(id), card }))
    .sort((a, b) => a.card.quality - b.card.quality || a.id - b.id)

export interface SpeciesSet {
  cfg: AtlasRow
  percent: number
  complete: boolean
}

export const speciesSets = (): SpeciesSet[] =>
  Object.entries(Config('atlas') ?? {}).map(([id, cfg]) => {
    const found = collection().atlasList?.[Number(id) - 1]?.info.length ?? 0
    const size = cfg.combination?.length ?? 0
    return { cfg, percent: size && Math.floor((found * 100) / size), complete: size > 0 && found === size }
  })

/** A bonus of a set; with `percent` its count is in parts of ten thousand. */
export interface SetBonus {
  id: number
  count: number
  percent: boolean
}

export const bonusesOf = ({ property = [] }: AtlasRow): SetBonus[] =>
  property.map((entry) => ({ id: entry[0], count: entry[1], percent: entry.length === 3 }))

const BASICS = [1, 2, 3, 4, 5, 6]
const TOTALS = [
  ...BASICS.map((id) => ({ id, percent: false })),
  ...BASICS.map((id) => ({ id, percent: true })),
  { id: 63, percent: false },
]

/** What the complete sets give together. */
export function bonusTotals(sets: readonly SpeciesSet[]): SetBonus[] {
  const earned = sets.flatMap(({ cfg, complete }) => (complete ? bonusesOf(cfg) : []))
  return TOTALS.map((total) => ({
    ...total,
    count: earned
      .filter(({ id, percent }) => id === total.id && percent === total.percent)
      .reduce((sum, { count }) => sum + count, 0),
  }))
}
