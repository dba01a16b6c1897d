/** A text column: the client finds it as name, name_en and name_kr. */
export class Words {
  constructor(
    readonly zh: string,
    readonly en: string,
    readonly kr = en,
  ) {}
}

export const words = (zh: string, en: string, kr?: string) => new Words(zh, en, kr)

/** The row of every data table; a feature adds the tables that are its own by declaration merging. */
export interface Rows {
  i18n: { value: Words }
  err: { content: Words }
}

export type Tables = { [Name in keyof Rows]?: Record<number, Rows[Name]> }

/** All tables; `features.ts` fills them from the features' folders. */
export const tables = {} as { [Name in keyof Rows]: Record<number, Rows[Name]> }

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
