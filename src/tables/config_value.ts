import { Config } from '.'

/** The values of a constant; empty without its row. */
export const configList = (id: number) => String(Config('configvalue')?.[id]?.content ?? '').split('|')

/** The first value of a constant as a number, 0 without its row. */
export const configNumber = (id: number) => Number(configList(id)[0]) || 0
