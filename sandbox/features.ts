import { allFeatures, type Feature, gather, offered, register } from './feature'
import { gatherHandlers } from './handlers'
import { ownRefusals } from './refusals'
import { addColumns, type Rows, type Said, type Tables, tables, words } from './tables'

/** Texts by id, each in the three languages. */
export type Texts = Record<number, Said>

const each = <From, To>(record: Record<string, From>, change: (entry: From) => To) =>
  Object.fromEntries(Object.entries(record).map(([id, entry]) => [id, change(entry)]))

/** The client cuts the first and the last character off the text of a refusal. */
const quoted = (texts: Texts = {}): Texts => each(texts, ([zh, en, kr]) => [`"${zh}"`, `"${en}"`, `"${kr}"`])

/** A feature's rows; its texts are rows too. */
const tablesOf = ({ tables, i18n = {}, err, refusals }: Feature): Tables => ({
  ...tables,
  i18n: { ...tables?.i18n, ...each(i18n, (text: Texts[number]) => ({ value: words(...text) })) },
  err: each({ ...err, ...quoted(refusals) }, (text: Texts[number]) => ({ content: words(...text) })),
})

function fillTables(derived: Feature[] = []) {
  const also = derived.map((rows): [string, Feature] => ['what is derived', rows])
  const all = new Map([...allFeatures(), ...derived].map((feature) => [feature, tablesOf(feature)]))
  for (const name of new Set([...all.values()].flatMap(Object.keys) as (keyof Rows)[]))
    Object.assign(tables, { [name]: { ...gather<object>(name, (feature) => all.get(feature)![name], also) } })
}

/** Makes files part of the world. */
export function addFeatures(files: Record<string, Feature>) {
  register(files)
  fillTables()
  fillTables([
    { refusals: ownRefusals },
    ...allFeatures().map(({ derivedTables }) => ({ tables: derivedTables?.() })),
  ])
  for (const { columns } of allFeatures()) addColumns(columns)
  gatherHandlers()
  // Two files that claim one id shall stop the world now, not in the middle of a game.
  for (const kind of ['calls', 'files', 'activities', 'commands', 'goods', 'rankings', 'uses'] as const)
    offered(kind)
}

addFeatures(import.meta.glob<Feature>('./features/**/*.ts', { eager: true }))
