import { type Color, type Label, LabelOutline, plainText, type RichText, toColor } from '#engine'
import { Config } from '../../tables'
import type { ItemRow } from '../../tables/rows/item'
import { warnOnce } from '../../tables/warn_once'
import {
  addRtProto,
  getQualityColorEnum,
  getValueColor,
  nameColorId,
  setColorRichtext,
  setTxtOutLine,
} from './colors'
import { openItemView } from './item_views'
import { heldOf, itemName } from './items'
import { reqRoleInfo } from './navigation'
import { plain } from './players_words'
import { formatNumToBig, getConfigRealStr } from './texts'

type Lettering = Label | RichText

/** A row with a name and a quality: an item, a creature. */
type NamedRow = Pick<ItemRow, 'name' | 'quality' | 'outline'>

/** The colour that a text names, white for an empty one. */
export const fromatColor: (hex: string) => Color = toColor

/** A colour row as colour values, white for what it lacks. */
export function getColor(id: number) {
  const row = getValueColor(id)
  const of = (column: keyof typeof row) => fromatColor(row[column] ?? '')
  return {
    color: of('color'),
    outline: of('outline'),
    dark: of('dark'),
    daout: of('daout'),
    bright: of('bright'),
    brout: of('brout'),
  }
}

export const getQualityColor = (quality: number) => fromatColor(getQualityColorEnum(quality))

/** Colours a label and its outline; without an outline colour it has none. */
export function setOutLineColor(label: Lettering, color: string, outline?: string) {
  if (!label.isValid) return
  label.node.color = fromatColor(color)
  let rim = label.getComponent(LabelOutline)
  if (outline) {
    rim ??= label.node.addComponent(LabelOutline)
    rim.color = outline
    rim.width = 2
  }
  if (rim) rim.enabled = !!outline
}

/** Colours a label by a colour row; before the rows are there it may be given the colours themselves. */
export function getColorCfg(label: Lettering, id: number | string, outline?: string) {
  const rows = Config('color')
  if (!rows) return setOutLineColor(label, String(id), outline)
  const row = rows[id]
  if (row) setOutLineColor(label, row.color, row.outline)
  else warnOnce('没有这个颜色--->', id)
}

/** A rich text in the colour of a colour row, also written into the label when there is one. */
export function setRtColor(label: Lettering | null | undefined, text: string | number, id = 8) {
  const rich = setColorRichtext(id, text)
  if (label) label.string = rich
  return rich
}

/** Writes the name of an item, or of a row that has one, in the colour of its quality or of its `outline`. */
export function setTxtItemColor(label: Lettering, item: NamedRow | { id: number }, byOutline = false) {
  const row = 'name' in item ? item : Config('item')?.[(item as { id: number }).id]
  if (!row || !label.isValid) return
  label.string = getConfigRealStr(row, 'name')
  getColorCfg(label, byOutline ? (row.outline ?? 0) : nameColorId(row.quality ?? 0))
}

/** Writes an item's name in its colour; a tap on it shows the item. */
export function setItemRichtext(id: number, label: RichText, suffix = '', name = itemName(id)) {
  const row = Config('item')?.[id]
  if (!row) {
    warnOnce('没这个道具', id)
    return ''
  }
  label.node.off('touch-end')
  label.node.on('touch-end', () => openItemView({ id }))
  const { color, outline } = getValueColor(nameColorId(row.quality))
  // A name with a gold line takes no outline but that of its own colour.
  const outlined = !row.goldline || !!outline
  label.string = setTxtOutLine(addRtProto(name + suffix, 'color', color), outline, outlined)
  return label.string
}

/** Writes a player's name; a touch on it asks for the player's profile. */
export function setRoleRichtext(roleId: number, label: RichText, name: string) {
  label.string = setTxtOutLine(plain(name))
  label.node.off('touch-start')
  label.node.on('touch-start', () => reqRoleInfo(roleId))
}

/** Writes the name of a creature grade, in its colour unless told not to. */
export function setLevelColor(grade: number, label: Lettering, plain = false) {
  const row = Config('cardlevel')?.[grade]
  label.string = row?.name ?? ''
  if (row && !plain) getColorCfg(label, row.color)
}

const ENOUGH = 1
const SHORT = 5

/** Writes what is needed and what the player holds, as "3/5". */
export function setItemCount(
  label: Lettering,
  { id, count, hideLongNumber }: { id: number; count: number; hideLongNumber?: boolean },
  threshold?: number,
) {
  const held = heldOf(id)
  const shown = (value: number) => (hideLongNumber ? value : formatNumToBig(value, undefined, threshold))
  label.string = `${shown(count)}/${shown(held)}`
  getColorCfg(label, count <= held ? ENOUGH : SHORT)
}

/** A rich text without its markup. */
export const clearRtProto = plainText
