import { Config } from '.'
import { warnOnce } from './warn_once'

/** The row of a constant; the log names one that is missing. */
export function configRow(id: number) {
  const rows = Config('configvalue')
  if (rows && !rows[id]) warnOnce('The table configvalue has no row', id)
  return rows?.[id]
}

/** The values of a constant; empty without its row. */
export const configList = (id: number) => String(configRow(id)?.content ?? '').split('|')

/** The same as numbers. */
export const configNumbers = (id: number) => configList(id).map(Number)

/** The first value of a constant as a number, 0 without its row. */
export const configNumber = (id: number) => Number(configList(id)[0]) || 0
