import type { State, StoreKey } from '../../../src/newReducer'
import type { BaseType } from '../../../src/protocol'
import { Growth, growthOf } from '../../../src/rules/growth'
import { bonusesOf, type StatBasis } from '../../../src/rules/stat_bonuses'
import { baseColumns, creatureStat, growthValues } from '../../../src/rules/stats'
import type { Config } from '../../../src/tables'
import { offered } from '../../feature'
import type { Player } from '../../player'
import type { Bonus } from '../../rewards'
import { tables as all, constant, type Rows, type Tables, tableText } from '../../tables'
import { beings } from './natives'
import { tables as natures } from './natures'

/** What a player has that raises creatures' attributes, by the key and in the shape of the client's store. */
export type StatSources = { [Key in StoreKey]?: (player: Player) => State<Key> }

declare module '../../feature' {
  interface Offers {
    statSources: StatSources
  }
}

/** The attributes that intimacy raises, each with its gain for a level. */
const INTIMACY: Record<number, number> = { 7: 4, 8: 3, 9: 2, 12: 50 }

export const tables: Tables = {
  configvalue: {
    // What a creature gains from its quality, stars, awakenings, evolutions, assessment and rank.
    10169: constant(8, 9, 10, 11, 12, 13, 14),
    10170: constant(0.04, 0.08, 0.12, 0.16, 0.22, 0.27, 0.32, 0.37, 0.42, 0.5),
    10180: constant(0.05, 0.1, 0.16, 0.22, 0.3),
    10181: constant(1, 1, 2, 2, 2, 3, 3),
    10183: constant(0.9, 0.9, 0.92, 0.94, 0.96, 0.98, 1, 1.02, 1.04, 1.06, 1.08),
    10222: constant(0.1, 0.21, 0.36, 0.52, 0.72, 0.94),
    10190: constant(...Object.values(INTIMACY)),
    10191: constant(...Object.values(INTIMACY)),
    // The formula's constants, for HP and for the rest.
    10381: constant(1, 0.3, 10, 100, 0, 100, 0, 1),
    10382: constant(1, 0.3, 10, 100, 0, 100, 0, 1),
  },
}

const served = new Map<string, unknown>()

/** The tables as the client reads them, for the rules that both sides share. */
export const servedTables = ((name: keyof Rows) => {
  if (!served.has(name)) served.set(name, all[name] && JSON.parse(tableText(name)))
  return served.get(name)
}) as typeof Config

/** All that a creature without a trainer needs; it is there before the world has gathered its tables. */
const inborn: Tables = { ...tables, ...natures, card: beings }
const inbornTables = ((name: keyof Rows) => inborn[name]) as typeof Config

type Records = { [Key in StoreKey]?: State<Key> }

export const recordsOf = (player: Player): Records =>
  Object.fromEntries(Object.entries(offered('statSources')).map(([key, source]) => [key, source(player)]))

/** Works out a creature's attributes and power, with its trainer's `records` if it has one. True when they changed. */
export function workOutStats(creature: BaseType.CardInfo, records?: Records, assist: Bonus[] = []): boolean {
  const stand = records?.teamInfo?.list?.find(({ form }) => form?.stand.includes(creature.uid))?.form?.stand
  const basis: StatBasis = {
    tables: records ? servedTables : inbornTables,
    store: (key) => records?.[key] ?? ({} as State<typeof key>),
    creature,
    growth: growthValues(creature),
    place: (stand?.indexOf(creature.uid) ?? -1) + 1,
    assist,
  }
  const bonuses = bonusesOf(basis)
  const intimacy = growthOf(creature, Growth.INTIMACY).value
  const values = [
    ...baseColumns.map((_, at) => creatureStat(basis, at, bonuses)),
    ...[7, 8, 9, 10, 11, 12].map((type) => (INTIMACY[type] ?? 0) * intimacy),
  ]
  const changed = values.some((value, at) => value !== creature.attrList[at]?.value)
  creature.attrList = values.map((value, at) => ({ type: at + 1, value }))
  creature.power = values.reduce((sum, value) => sum + value, 0)
  return changed
}
