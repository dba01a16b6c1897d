import type { Handlers } from './game'
import type { Calls } from './navigation'
import type { Player } from './player'
import type { Files } from './resources'
import { addColumns, type Columns, type Rows, type Tables, tables, words } from './tables'

/** Texts by id, each in the three languages. */
export type Texts = Record<number, [zh: string, en: string, kr: string]>

/** What a file in a feature's folder may export. The world finds it by these names: no list is edited. */
interface Feature {
  tables?: Tables
  columns?: Columns
  /** Texts of the game. */
  i18n?: Texts
  /** Texts that the client has before the login. */
  err?: Texts
  /** Texts of the errors that the game server answers with. */
  refusals?: Texts
  /** What the game server does with a message. */
  messages?: Handlers
  /** Hears that a player's client has logged in, or has gone. */
  joined?: (player: Player) => void
  left?: (player: Player) => void
  /** Hears that a message of the player has been dealt with. */
  answered?: (player: Player) => void
  /** What the navigation service answers. */
  calls?: Calls
  /** Files of the resource server. */
  files?: Files
}

const features = import.meta.glob<Feature>('./features/**/*.ts', { eager: true })

/** One record out of all features' records; an id that two files claim is an error that names both. */
function gather<Entry>(kind: string, part: (feature: Feature) => Record<string, Entry> | undefined) {
  const all: Record<string, Entry> = {}
  const owners: Record<string, string> = {}
  for (const [file, feature] of Object.entries(features)) {
    for (const [id, entry] of Object.entries(part(feature) ?? {})) {
      if (id in owners) throw new Error(`${kind} ${id} stands in ${owners[id]} and in ${file}`)
      owners[id] = file
      all[id] = entry
    }
  }
  return all
}

const each = <From, To>(record: Record<string, From>, change: (entry: From) => To) =>
  Object.fromEntries(Object.entries(record).map(([id, entry]) => [id, change(entry)]))

/** The client cuts the first and the last character off the text of a refusal. */
const quoted = (texts: Texts = {}): Texts => each(texts, ([zh, en, kr]) => [`"${zh}"`, `"${en}"`, `"${kr}"`])

for (const name of new Set(Object.values(features).flatMap((feature) => Object.keys(feature.tables ?? {})))) {
  Object.assign(tables, { [name]: gather<object>(name, (feature) => feature.tables?.[name as keyof Rows]) })
}
for (const feature of Object.values(features)) addColumns(feature.columns)
tables.i18n = each(
  gather('i18n', (feature) => feature.i18n),
  (text) => ({ value: words(...text) }),
)
tables.err = each(
  gather('err', (feature) => ({ ...feature.err, ...quoted(feature.refusals) })),
  (text) => ({ content: words(...text) }),
)

export const messages: Handlers = gather('message', (feature) => feature.messages as Record<string, never>)
export const calls: Calls = gather('call', (feature) => feature.calls)
export const files: Files = gather('file', (feature) => feature.files)

type Moment = 'joined' | 'left' | 'answered'

/** Lets the features hear of a moment in the player's life. */
export function tellFeatures(moment: Moment, player: Player) {
  for (const feature of Object.values(features)) feature[moment]?.(player)
}
