import { Config } from '.'

/** The values of a constant; empty without its row. */
export const configList = (id: number) => String(Config('configvalue')?.[id]?.content ?? '').split('|')

/** The same as numbers. */
export const configNumbers = (id: number) => configList(id).map(Number)

/** The first value of a constant as a number, 0 without its row. */
export const configNumber = (id: number) => Number(configList(id)[0]) || 0
