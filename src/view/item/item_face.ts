import { Label, Sprite, toColor } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import { getIconPath } from '../../core/component/picture_paths'
import type { ScrollView } from '../../core/component/scroll_view'
import { SpriteList } from '../../core/component/sprite_list'
import { onDarkColor } from '../../skin/on_dark'
import { Config } from '../../tables'
import type { ItemRow } from '../../tables/rows/item'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'

/** Width that a count may have in a cell. */
const COUNT_ROOM = 94
/** A larger count grows upwards from here. */
const COUNT_FOOT = -49

/** A longer number is shortened, also inside a text such as "X2500000". */
const LONG_NUMBER = /\d{7,}/g

/** The base of the cells on a `CellFace`: a picture in the frame of its quality, and a count. */
export abstract class ItemFace<Row> extends BaseComponent implements ListCell<Row> {
  protected readonly kzvBg = this.part('kzvBg', SpriteList)
  protected readonly spItem = this.part('spItem', Sprite)
  protected readonly txtCount = this.part('txtCount', Label)
  index = -1
  _parentScrollview?: ScrollView<Row>
  /** What the cell shows. */
  _data: Row | undefined

  initData(index: number, row: Row): void {
    this.index = index
    this.setData(row)
  }

  setData(row: Row): void {
    this._data = row
    this.show(row)
  }

  protected abstract show(row: Row): void

  /** The empty cell without an id, or when no table has it. */
  protected showItem(id: number | undefined, pathOf = getIconPath): ItemRow | undefined {
    const item = id ? Config('item')?.[id] : undefined
    if (id && !item) warnOnce('......报错,找不到对应id道具', id)
    this.showPicture(item && pathOf(id!), item?.quality)
    return item
  }

  protected showPicture(path: string | undefined, quality = 0): void {
    this.kzvBg.index = quality
    this.spItem.node.active = !!path
    if (path) this.autoSetSprite(this.spItem, path, undefined, false, true)
  }

  /** The light twin of a row of the table `color`, since the count lies on the picture. */
  protected colorCount(row: number): void {
    this.txtCount.node.color = onDarkColor(toColor(zqx.CodeBase.getValueColor(row).color))
  }

  /** Nothing for no count or 0. */
  protected showCount(count: number | string | undefined, scale = 1): void {
    const { node } = this.txtCount
    const { formatNumToBig } = zqx.CodeBase
    this.txtCount.string = String(count || '').replace(LONG_NUMBER, (digits) => `${formatNumToBig(digits)}`)
    // In a list of small cells the count stays readable.
    const least = Math.min(1.4, 0.92 / (this._parentScrollview?.cellScale ?? 1))
    const fitting = Math.min(Math.max(scale, least), COUNT_ROOM / (node.width || 1))
    node.setScale(fitting, fitting)
    node.y = COUNT_FOOT + (fitting * node.height) / 2
  }
}

/** Colours a name by its quality; `dark` for one on a picture or on plum. */
export function colorName(label: Label, quality = 0, dark = false): void {
  const { getColorCfg, getValueColor, qualityColorId } = zqx.CodeBase
  const row = qualityColorId(quality)
  if (dark) label.node.color = onDarkColor(toColor(getValueColor(row).color))
  else getColorCfg(label, row)
}
