import { emptyCells } from '../generated/empty_cells'
import type { Tables } from '../generated/tables'
import { warnOnce } from './warn_once'

export type { Tables }

/** Rows by id, in rising order of the ids. */
export type Table<Row = Record<string, unknown>> = Record<string, Row>

/** Where the tables come from: one entry a table, named after it with ".json" appended. */
export interface TableArchive {
  text(entry: string): string | undefined
}

let archive: TableArchive | undefined
let ConfigInfos = new Map<string, Table | undefined>()

/** Makes the archive the source of all tables. */
export function setTableArchive(next: TableArchive) {
  archive = next
  ConfigInfos = new Map()
}

/** The table of that name: the same object each time, so copy it before changing it. */
export function Config<Name extends keyof Tables>(name: Name): Table<Tables[Name]> | undefined {
  return tableNamed(name) as Table<Tables[Name]> | undefined
}

/** The same for a name that comes from data. */
export function tableNamed(name: string): Table | undefined {
  if (!ConfigInfos.has(name) && archive) ConfigInfos.set(name, readTable(archive, name))
  return ConfigInfos.get(name)
}

/** Asked before the game, when most tables are yet to come and their absence is no fault. */
export const hasTable = (name: keyof Tables) =>
  !!ConfigInfos.get(name) || archive?.text(`${name}.json`) !== undefined

function readTable(source: TableArchive, name: string): Table | undefined {
  try {
    const text = source.text(`${name}.json`)
    if (text === undefined) {
      warnOnce('表不存在==>>', name)
      return undefined
    }
    const rows: Table = JSON.parse(text)
    delete rows.null
    tidy(name, rows)
    return rows
  } catch (error) {
    console.error(`The table ${name} cannot be read:`, error)
    return undefined
  }
}

/** Some exports write an empty cell as 0, "" or [], whatever its column holds. */
function tidy(name: string, rows: Table): void {
  for (const [column, nothing] of Object.entries(emptyCells[name] ?? {}))
    for (const row of Object.values(rows)) {
      const value = row[column]
      if (column in row && (!value || (Array.isArray(value) && !value.length))) row[column] = nothing
    }
}
