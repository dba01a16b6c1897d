import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import { text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import type { SpeciesRow } from '../../tables/rows/card'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'

const LEVEL = 1001195

/** A creature's record, as much of one as a message has, or only the id of its species. */
export type CreatureLike = number | (Pick<BaseType.CardInfo, 'id'> & Partial<BaseType.CardInfo>)

/** What cells and stages tell of a creature. A mere species has no level, stars, sex or power. */
export interface CreatureFacts {
  id: number
  card: SpeciesRow
  name: string
  level: number
  stars: number
  sex?: number | undefined
  power?: number | undefined
}

/** Nothing for an empty place, and for a species that no table has. */
export function factsOf(creature: CreatureLike | null | undefined): CreatureFacts | undefined {
  if (!creature) return undefined
  const record: Exclude<CreatureLike, number> = typeof creature === 'number' ? { id: creature } : creature
  const { id, sex, power } = record
  const card = Config('card')?.[id]
  if (!card) {
    warnOnce('There is no species', id)
    return undefined
  }
  const name = zqx.CodeBase.getConfigRealStr(card, 'name')
  const grown = (type: number) => growthOf(record, type).value
  return { id, card, name, level: grown(Growth.LEVEL), stars: grown(Growth.STAR), sex, power }
}

/** The item that stands in for a creature. */
export const standInOf = (id: number) => (Config('card')?.[id] ? undefined : Config('item')?.[id])

/** Nothing for what has no level. */
export const levelText = (level: number | undefined) => (level ? text(LEVEL) + level : '')
