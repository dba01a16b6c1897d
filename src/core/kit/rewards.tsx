import type { NodeProps, NodeRecord } from '#engine'
import type { IconRow } from '../../view/item/common_itemicon_unit'
import { zqx } from '../../zqx'
import { BaseComponent } from '../component/base_component'
import { ScrollView } from '../component/scroll_view'
import { CELL, CELL_NAME } from './cells'
import { type Amount, amountsOf, type Goods } from './goods'
import { inlaid } from './inlaid'
import { List } from './list'

export interface RewardsProps extends NodeProps {
  /** Of a cell. */
  size?: number
  /** Makes it a grid, which is as high as its cells up to `most`. */
  columns?: number
  /** Names under the cells; on a page only. */
  named?: boolean
  /** Counts are never shortened. */
  exact?: boolean
  /** What is longer scrolls. A row with a width, or held on both sides, keeps that width. */
  most?: number
  /** Another layout for the cells. */
  cell?: string
}

/** Cells of a row become this small before it scrolls. */
const SMALLEST = 64

/** The size at which so many cells fit a row; if they can't, the last one that is seen is cut in half. */
function sizeInRow(count: number, size: number, gap: number, room: number): number {
  const fitting = (room + gap) / count - gap
  if (fitting >= Math.min(size, SMALLEST)) return Math.min(size, fitting)
  const whole = Math.ceil((room - size / 2) / (size + gap))
  return (room - whole * gap) / (whole + 0.5)
}

/** Item cells in a row or a grid, straight from a reward list; a tap tells of the item. */
export class Rewards extends BaseComponent {
  static layout({
    size = CELL,
    columns = 0,
    named = false,
    exact = false,
    most,
    cell = 'common_itemicon_unit',
    ...props
  }: RewardsProps): NodeRecord {
    const cellScale = size / CELL
    // A name is wider than its cell: a row makes room for it by itself, a grid in its gaps.
    const gap = named ? (columns ? 24 : 4) : size < CELL ? 8 : 12
    const line = size + (named ? CELL_NAME * cellScale : 0)
    const held = props.width !== undefined || (props.left !== undefined && props.right !== undefined)
    const shape = columns
      ? { columns, width: columns * (size + gap) - (named ? 0 : gap), maxLength: most ?? 3.4 * (line + gap) }
      : ({ direction: 'horizontal', width: size, maxLength: held ? 0 : (most ?? 552) } as const)
    const list = { cell, cellScale, gap, height: line, enterAnim: false, empty: false } as const
    return <List {...list} {...shape} {...props} use={inlaid} fields={{ columns, named, exact, size }} />
  }

  private columns = 0
  private named = false
  exact = false
  private size = CELL
  private items: IconRow[] = []
  private readonly cells = this.getComponent<ScrollView<IconRow>>(ScrollView)!

  override initWidget(): void {
    this.node.on('size', () => this.fit())
    this.fit()
  }

  /** `tap` hears taps in place of the item's own view. The same goods stay where they were scrolled to. */
  show(goods: Goods, tap?: (item: Amount, index: number) => void): void {
    const before = this.items.map(({ id }) => id)
    this.items = amountsOf(goods).map((item, index) => ({
      ...item,
      count: this.exact ? item.count : zqx.CodeBase.formatNumToBig(item.count, 0),
      rawCount: item.count,
      showName: this.named,
      ...(tap && { click: () => tap(item, index) }),
    }))
    // A single short line stands in the middle.
    if (this.columns) this.cells.columns = Math.min(this.columns, this.items.length || 1)
    const isSame = String(this.items.map(({ id }) => id)) === String(before)
    this.cells.showItem(this.items, isSame ? undefined : 0)
    this.fit()
  }

  /** The length from which on it scrolls. */
  set most(length: number) {
    this.cells.maxLength = length
    this.cells.showItem(this.items, 0)
    this.fit()
  }

  private fit(): void {
    const { cells, items, size } = this
    const room = cells.maxLength || this.node.width
    if (this.columns || this.named || !items.length || room < size) return
    const scale = sizeInRow(items.length, size, cells.gap, room) / CELL
    if (scale === cells.cellScale) return
    cells.cellScale = scale
    cells.showItem(items, 0)
  }
}
