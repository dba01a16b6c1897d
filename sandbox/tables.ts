import type { Tables as Served } from '../src/tables'
import type { RewardEntry } from '../src/tables/columns'
import type { RewardList } from './rewards'

/** A text column: the client finds it as name, name_en and name_kr. */
export class Words {
  constructor(
    readonly zh: string,
    readonly en: string,
    readonly kr: string,
  ) {}
}

/** A text in the three languages. */
export type Said = [zh: string, en: string, kr: string]

export const words = (...said: Said) => new Words(...said)

/** A row of `configvalue` that holds a list. */
export const constant = (...values: (number | string)[]) => ({ content: values.join('|') })

type Translation = `${string}_${'en' | 'kr'}`

/** A row of the client's type as it is written here: without its id, and with `Words` for each text column. */
type Written<Row> = {
  [Column in keyof Row as Exclude<Column, 'id' | Translation>]: `${Column & string}_en` extends keyof Row
    ? Words | (number extends Row[Column] ? Row[Column] : never)
    : Value<Row[Column]>
}

/** The client reads prices and rewards in several forms; here they have one. */
type Value<T> = RewardEntry[] extends T ? RewardList | Tiers<Exclude<T, RewardEntry[] | string>> : Tiers<T>
type Tiers<T> = T extends (infer Tier)[] ? (RewardEntry[] extends Tier ? RewardList[] : T) : T

/** The row of every data table, as src/tables/rows declares it. */
export type Rows = { [Name in keyof Served]: Written<Served[Name]> }

export type Tables = { [Name in keyof Rows]?: Record<number, Rows[Name]> }

/** Columns for rows that other features bring, by table; nothing leaves a row as it is. */
export type Columns = {
  [Name in keyof Rows]?: (row: Rows[Name], id: number) => Partial<Rows[Name]> | undefined
}

/** All tables; `features.ts` fills them from the features' folders. */
export const tables = {} as { [Name in keyof Rows]: Record<number, Rows[Name]> }

export function addColumns(columns: Columns = {}) {
  const addTo = <Name extends keyof Rows>(name: Name) => {
    for (const [id, row] of Object.entries<Rows[Name]>(tables[name] ?? {})) {
      Object.assign(row, columns[name]?.(row, Number(id)))
    }
  }
  for (const name of Object.keys(columns)) addTo(name as keyof Rows)
}

const SUFFIXES = { zh: '', en: '_en', kr: '_kr' } as const

/** A table as the client reads it: JSON, every row with its id, each text column once for every language. */
export function tableText(name: keyof Rows): string {
  const columns = (row: object) =>
    Object.entries(row).flatMap(([column, value]) =>
      value instanceof Words
        ? Object.entries(SUFFIXES).map(([language, suffix]) => [column + suffix, value[language as 'zh']])
        : [[column, value]],
    )
  return JSON.stringify(
    Object.fromEntries(
      Object.entries(tables[name]).map(([id, row]) => [
        id,
        { id: Number(id), ...Object.fromEntries(columns(row)) },
      ]),
    ),
  )
}
