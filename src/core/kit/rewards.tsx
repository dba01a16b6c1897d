import type { NodeProps, NodeRecord } from '#engine'
import type { IconRow } from '../../view/item/common_itemicon_unit'
import { zqx } from '../../zqx'
import { BaseComponent } from '../component/base_component'
import { ScrollView } from '../component/scroll_view'
import { CELL, CELL_NAME } from './cells'
import { type Amount, amountsOf, type Goods } from './goods'
import { List } from './list'

export interface RewardsProps extends NodeProps {
  /** Of a cell. */
  size?: number
  /** Makes it a grid, which is as high as its cells up to `most`. */
  columns?: number
  /** Names under the cells; on a page only. */
  named?: boolean
  /** What is longer scrolls. A row with a width, or held on both sides, keeps that width. */
  most?: number
  /** Another layout for the cells. */
  cell?: string
}

/** Item cells in a row or a grid, straight from a reward list; a tap tells of the item. */
export class Rewards extends BaseComponent {
  static layout({
    size = CELL,
    columns = 0,
    named = false,
    most,
    cell = 'common_itemicon_unit',
    ...props
  }: RewardsProps): NodeRecord {
    const cellScale = size / CELL
    const gap = named ? 24 : size < CELL ? 8 : 12
    const line = size + (named ? CELL_NAME * cellScale : 0)
    const held = props.width !== undefined || (props.left !== undefined && props.right !== undefined)
    const shape = columns
      ? { columns, width: columns * (size + gap) - (named ? 0 : gap), maxLength: most ?? 3.4 * (line + gap) }
      : ({ direction: 'horizontal', width: size, maxLength: held ? 0 : (most ?? 552) } as const)
    const list = { cell, cellScale, gap, height: line, enterAnim: false, empty: false } as const
    return <List {...list} {...shape} {...props} fields={{ columns, named }} />
  }

  private columns = 0
  private named = false
  private readonly cells = this.getComponent<ScrollView<IconRow>>(ScrollView)!

  /** `tap` hears taps in place of the item's own view. */
  show(goods: Goods, tap?: (item: Amount, index: number) => void): void {
    const items = amountsOf(goods)
    const { cells } = this
    cells.elastic = false
    // A single short line stands in the middle.
    if (this.columns) cells.columns = Math.min(this.columns, items.length || 1)
    const rows = items.map((item, index) => ({
      ...item,
      count: zqx.CodeBase.formatNumToBig(item.count, 0),
      rawCount: item.count,
      showName: this.named,
      ...(tap && { click: () => tap(item, index) }),
    }))
    cells.showItem(rows, 0)
  }
}
