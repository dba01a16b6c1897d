import { Config } from '.'

declare module '.' {
  interface Tables {
    configvalue: ConfigValueRow
  }
}

/** A constant of the game: one value or several joined by "|". */
export interface ConfigValueRow {
  content: string | number
}

/** The values of a constant; empty without its row. */
export const configList = (id: number) => String(Config('configvalue')?.[id]?.content ?? '').split('|')

/** The first value of a constant as a number, 0 without its row. */
export const configNumber = (id: number) => Number(configList(id)[0]) || 0
