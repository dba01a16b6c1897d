import { warnOnce } from './warn_once'

/** Table name to its row type; a table's first user adds its line by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the users of the tables
export interface Tables {}

/** Rows by id, in rising order of the ids. */
export type Table<Row = Record<string, unknown>> = Record<string, Row>

/** A text column, which exists once for each language. */
export type TextColumn<Name extends string> = { [column in Name | `${Name}_en` | `${Name}_kr`]?: string }

/** A bonus on an attribute: its id 1 to 6, the value, and whether that is per ten thousand. */
export type Bonus = [attribute: number, value: number, perTenThousand?: number]

/** Where the tables come from: one entry a table, named after it with ".json" appended. */
export interface TableArchive {
  text(entry: string): string | undefined
}

let archive: TableArchive | undefined
let parsed = new Map<string, Table | undefined>()

/** Makes the archive the source of all tables. */
export function setTableArchive(next: TableArchive) {
  archive = next
  parsed = new Map()
}

/** The table of that name: the same object each time, so copy it before changing it. */
export function Config<Name extends keyof Tables>(name: Name): Table<Tables[Name]> | undefined
export function Config(name: string): Table | undefined
export function Config(name: string): Table | undefined {
  if (!parsed.has(name) && archive) parsed.set(name, readTable(archive, name))
  return parsed.get(name)
}

function readTable(source: TableArchive, name: string): Table | undefined {
  try {
    const text = source.text(`${name}.json`)
    if (text === undefined) {
      warnOnce('表不存在==>>', name)
      return undefined
    }
    const rows: Table = JSON.parse(text)
    delete rows.null
    return rows
  } catch (error) {
    console.error('表格式错误==>>', name, error)
    return undefined
  }
}
