import { text } from '../../mgrs/code_base/say'
import { configNumber } from '../../tables/config_value'
import type { SpeciesRow } from '../../tables/rows/card'

export const ANY = 1001521
const HAS_SEVENTH_QUALITY = 10431

interface Filter {
  prefix: number
  /** The text of option 1; the others follow it. */
  first: number
  options(): number
  passes(card: SpeciesRow, option: number): boolean
}

/** By type, quality and egg group. Option 0 of each lets every species pass. */
export const FILTERS: readonly Filter[] = [
  {
    prefix: 1001522,
    first: 1001523,
    options: () => 18,
    passes: (card, type) => !!card.attribute?.includes(type),
  },
  {
    prefix: 1001066,
    first: 1001541,
    options: () => (configNumber(HAS_SEVENTH_QUALITY) ? 7 : 6),
    passes: (card, quality) => card.quality === quality,
  },
  { prefix: 1001548, first: 1001549, options: () => 6, passes: (card, egg) => card.egg === egg },
]

/** With its prefix also without a choice, or the buttons would all read alike. */
export const optionName = ({ prefix, first }: Filter, option: number) =>
  text(prefix) + text(option ? first + option - 1 : ANY)

export const optionNames = (filter: Filter) =>
  Array.from({ length: filter.options() + 1 }, (_, option) =>
    option ? optionName(filter, option) : text(ANY),
  )

export const passesAll = (card: SpeciesRow, chosen: readonly number[]) =>
  FILTERS.every((filter, at) => !chosen[at] || filter.passes(card, chosen[at]))
