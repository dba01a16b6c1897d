import { withoutLinks } from '#engine'
import { settings } from '../../config'
import { allLanguagePath, globals, lang } from '../../global'
import { Config, tableNamed } from '../../tables'
import type { Bonus } from '../../tables/columns'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'
import { plain } from './players_words'

const inLanguage = (column: string) => column + allLanguagePath[globals.LanguageIndex]

/** The row's text in the player's language, which not every row has; where the table lacks that column, the plain one. */
export function textIfAny(row: object | undefined, column: string): string {
  const texts = row as Record<string, string | undefined> | undefined
  return (texts?.[inLanguage(column)] ?? texts?.[column]) || ''
}

/** The row's text in the player's language. */
export function getConfigRealStr(row: object | undefined, column: string): string {
  const text = textIfAny(row, column)
  if (!text) warnOnce(`没这个表: there is no text in the column ${inLanguage(column)} of the row`, row)
  return text
}

export function getConfigStr(table: string, id: number | string, column: string) {
  const row = tableNamed(table)?.[id]
  return row ? getConfigRealStr(row, column) : false
}

function textOf(table: 'i18n' | 'err', id: number | string, column: string) {
  const row = Config(table)?.[id]
  if (row) return getConfigRealStr(row, column)
  warnOnce('There is no text', `${table} ${id}`)
  return ''
}

export const getI18nValue = (id: number | string) => textOf('i18n', id, 'value')

/** Text of an error; before the login the first call fetches the early tables. */
export function getErrTxt(id: number | string) {
  if (Config('err')) return textOf('err', id, 'content')
  if (zqx.ResMgr.lacksTables)
    zqx.ResMgr.initConfigData(() => {}, settings.LOCAL_DEBUG ? 'config1.zip' : 'comb.tif')
  return ''
}

/** Fills each different placeholder once, at its first occurrence. */
function fill(
  text: string,
  placeholder: RegExp,
  values: ArrayLike<unknown> | Record<string, unknown>,
  show = (value: string, _placeholder: string) => value,
) {
  const filled = new Set<string>()
  return text.replace(placeholder, (found, key) => {
    const value = (values as Record<string, unknown>)[key]
    if (value == null || filled.has(found)) return found
    filled.add(found)
    return show(String(value), found)
  })
}

/** Fills "${str0}", "${str1}" … with the values, given one by one or as one list. */
export function formatString(text: string | null | undefined, ...values: unknown[]) {
  return fill(text ?? '', /\$\{str(\d+)\}/g, Array.isArray(values[0]) ? values[0] : values)
}

/** Fills the five kinds of placeholders of a mail, each with the value of its number; only items keep colours. */
export function getMailTxt(text: string, values: unknown[] | Record<string, unknown> = []) {
  return fill(text, /(?:\$\{(?:player|item|str|num)|\{#)(\w+)\}/g, values, (value, placeholder) =>
    placeholder.startsWith('${item') ? withoutLinks(value) : plain(value),
  )
}

/** A number taken down to a number of decimals. */
const takeDown = (value: number, unit: number, decimals: number) =>
  Math.floor((value * 10 ** decimals) / unit) / 10 ** decimals

/** Shortens a large number with the language's unit; `threshold` counts in Chinese only. */
export function formatNumToBig(value: number | string, decimals?: number | null, threshold = 100000) {
  const number = Math.round(Number(value))
  const size = Math.abs(number)
  const digits = decimals === undefined ? 1 : Number(decimals)
  if (globals.LanguageIndex === 0) {
    if (size >= 1e12) return (number / 1e8).toFixed(digits) + lang.Billion
    if (size >= threshold) return takeDown(number, 1e4, Number(decimals ?? 0)) + lang.Million
    return number
  }
  if (size >= 1e9) return `${(number / 1e9).toFixed(digits)}B`
  if (size >= 1e7) return `${takeDown(number, 1e6, digits)}M`
  if (size >= 1e5) return `${takeDown(number, 1e3, digits)}K`
  return number
}

const UNITS = [
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const

/** In two or three digits, with a unit. */
function inFewDigits(value: number) {
  if (globals.LanguageIndex === 0) return formatNumToBig(value, 0, 10000)
  const [size, unit] = UNITS.find(([size]) => value >= size) ?? [1, '']
  return takeDown(value, size, value < 10 * size ? 1 : 0) + unit
}

/** Two numbers as "46/40". When one of them is long, both are shortened. */
export function setAgainst(has: number, needs: number) {
  const both = [has, needs]
  return (Math.max(...both) < 1e5 ? both : both.map(inFewDigits)).join('/')
}

/** A bonus as text, a percentage with two decimals unless it is to be short. */
export function setOneString([, value, perTenThousand]: Bonus, prefix = ':', short = false) {
  if (!perTenThousand) return prefix + value
  return `${prefix}${short ? formatNumToBig(value / 100) : (value / 100).toFixed(2)}%`
}

/** Hides the first occurrence of each forbidden word. */
export const setStopWordTxt = (text: string) =>
  Object.values(Config('stopword') ?? {}).reduce((clean, { word }) => clean.replace(word, '***'), text)

/** Name of camp 1 to 3, or the word for none. */
export function getCampName(camp?: number) {
  const names = getI18nValue(1002451).split('|')
  return names[(camp || 4) - 1]
}

/** Fills placeholders that look like the sample: after "{0}" come "{1}", "{2}" … */
export function replaceString(text: string, sample: string, ...values: unknown[]) {
  const literal = sample.replace(/[^\w\s]/g, '\\$&')
  return fill(text, new RegExp(literal.replace(/\d+/, '(\\d+)'), 'g'), values.flat())
}

export const getStrCount = (text: string, part: string) => (part ? text.split(part).length - 1 : 0)

/** The text with its first letter in capitals. */
export const toUpperCase = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)
