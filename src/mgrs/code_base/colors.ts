import { QualityColor } from '../../global'
import { Config } from '../../tables'
import { configList, configRow } from '../../tables/config_value'
import type { ColorRow } from '../../tables/rows/color'
import { warnOnce } from '../../tables/warn_once'
import { itemName } from './items'
import { getConfigRealStr } from './texts'

/** The colour row of an id, white without one. */
export function getValueColor(id: number): ColorRow {
  const row = Config('color')?.[id]
  if (!row) warnOnce('没有这个颜色--->', id)
  return row ?? { color: 'FFFFFF' }
}

/** Outlines a rich text; the outline colour has a default. */
export function setTxtOutLine(text: string, outline?: string, on = true) {
  const color = outline || Config('err')?.[37040]?.content
  return on && color ? `<outline width=2 color=${color}>${text}</outline>` : text
}

const inColor = (text: string, color: string) => `<color=${color}>${text}</color>`

/** A rich text in the colour and the outline of a colour row. */
export function setColorRichtext(id: number, text: string | number, suffix = '') {
  const { color, outline } = getValueColor(id)
  return setTxtOutLine(inColor(text + suffix, color), outline)
}

/** The same for a page, where texts have no outline. */
export const inColorRow = (id: number, text: string | number) =>
  addRtColor(String(text), getValueColor(id).color)

const NAME_COLORS = 1000

/** Rows 1 and 5 also mean "enough" and "short"; a table may give those qualities rows of their own. */
export const nameColorId = (quality: number) =>
  Config('color')?.[NAME_COLORS + quality] ? NAME_COLORS + quality : quality

/** The colour row in which items of a quality are written. */
export const qualityColorId = (quality: number) => (quality === 7 ? 26 : nameColorId(quality))

export const getItemColorById = (itemId: number) =>
  getValueColor(qualityColorId(Config('item')?.[itemId]?.quality ?? 1)).color

/** The item's name in its quality's colour, outlined only when that colour has an outline. */
export function setAlertName(itemId: number) {
  const row = Config('color')?.[nameColorId(Config('item')?.[itemId]?.quality ?? 0)]
  if (!row) return itemName(itemId)
  return setTxtOutLine(inColor(itemName(itemId), row.color), row.outline, !!row.outline)
}

/** Name of a colour in the player's language. */
export function getValueColorName(id: number) {
  return getConfigRealStr(configRow(10007), 'content').split('|')[id - 1] || '白色'
}

export const getQualityColorEnum = (quality: number) => QualityColor[quality] ?? QualityColor[1]!

/** A text in a tag of the markup, as "b" or "size" with a value. */
export const addRtProto = (text: string, tag: string, value?: string | number) =>
  `<${tag}${value === undefined ? '' : `=${value}`}>${text}</${tag}>`

export const addRtColor = (text: string, color: string) => inColor(text, `#${color.replace('#', '')}`)

/** A text that calls a handler when it is tapped. */
export const addRtClick = (text: string, handler?: string) =>
  handler ? `<on click='${handler}'> ${text}</on>` : text

/** Name of a creature grade in its colour. */
export function getLevelColor(grade: number) {
  const row = Config('cardlevel')?.[grade]
  return row ? inColor(row.name, getValueColor(row.color).color) : ''
}

/** Colour row of camp 1 to 3, or the one for none. */
export const getCampColor = (camp?: number) => getValueColor(Number(configList(10181)[(camp || 4) - 1]))
