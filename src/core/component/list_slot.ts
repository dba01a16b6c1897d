import { type Action, type Component, call, guarded, instantiate, Node, over, sineOut } from '#engine'
import type { ScrollView } from './scroll_view'

/** What a list asks of the class of a cell. It gets one entry after another, the first before its `onLoad`. */
export interface ListCell<Entry = unknown> extends Component {
  initData(index: number, entry: Entry): void
  /** Its entry was changed by `updateItemData`. */
  refreshData?(index: number, entry: Entry): void
  /** The same by `replaceItemData`. */
  replaceData?(index: number, entry: Entry): void
  /** It keeps its entry, which now stands at another place. */
  onRefresh?(index: number): void

  /** A row that is as wide as its list, whatever its layout says. */
  readonly wide?: boolean

  // Set by the list

  _parentScrollview?: ScrollView<Entry>
  /** Takes the entry out of the list. */
  removeSelf?(): void
  /** Names the slot, for paths. */
  renameSubItem?(name?: string): void
}

/** Seconds for a cell to slide in or out. */
const SLIDE = 0.2

/** A place in a list, with the cell that shows the entry there. It is as big as the cell. */
export class ListSlot<Entry> {
  readonly node = new Node('scrollview_item')
  index = -1
  entry!: Entry
  /** The cell shows the entry that now stands at its index. */
  isInit = false
  private readonly cell: ListCell<Entry>
  /** How far to the right of its place the cell is, as a share of its width. */
  private slide = 0

  constructor(
    private readonly list: ScrollView<Entry>,
    /** The layout of the cell. */
    readonly item: string,
  ) {
    const root = instantiate(item)
    const cell = root.getComponent(item) as ListCell<Entry> | null
    if (!cell) throw new Error(`${item}: a cell of a list needs a class of its name`)
    this.cell = cell
    cell._parentScrollview = list
    cell.removeSelf = () => list.removeAt(this.index)
    cell.renameSubItem = (name) => {
      if (name) this.node.name = name
    }
    root.on('size', () => this.fit())
  }

  get cellNode(): Node {
    return this.cell.node
  }

  newData(index: number, entry: Entry): void {
    this.standAt(index)
    this.entry = entry
    this.isInit = true
    this.node.stopAllActions()
    this.node.opacity = 255
    this.slide = 0
    this.tell(() => this.cell.initData(index, entry))
    if (!this.cellNode.parent) this.node.addChild(this.cellNode)
    this.fit()
  }

  refreshData(entry: Entry): void {
    const { cell, index } = this
    this.entry = entry
    this.tell(() => (cell.refreshData ? cell.refreshData(index, entry) : cell.initData(index, entry)))
  }

  /** The entry now stands at another index. */
  keep(index: number): void {
    this.standAt(index)
    this.tell(() => this.cell.onRefresh?.(index))
  }

  /** Paths name a cell by its position, from 1. */
  private standAt(index: number): void {
    this.index = index
    this.node._nickName = index + 1
  }

  offerWidth(width: number): void {
    if (this.cell.wide) this.cellNode.width = width
  }

  /** The cell comes in from the right. */
  enter(): void {
    this.shift(1)
    this.node.runAction(this.slideTo(1, 0))
  }

  /** The cell leaves to the left and comes in again with the new entry. */
  replaceData(entry: Entry): void {
    const { cell, index } = this
    this.entry = entry
    const change = () =>
      this.tell(() => (cell.replaceData ? cell.replaceData(index, entry) : cell.initData(index, entry)))
    this.node.runAction(this.slideTo(0, -1), call(change), this.slideTo(1, 0))
  }

  private slideTo(from: number, to: number): Action {
    return over(SLIDE, () => (share) => this.shift(from + (to - from) * share), sineOut)
  }

  /** A share of its width to the right; the further, the paler. */
  private shift(share: number): void {
    this.slide = share
    this.node.opacity = 255 * (1 - Math.abs(share))
    this.fit()
  }

  private fit(): void {
    const { width, height, anchorX, anchorY } = this.cellNode
    this.cellNode.setPosition((anchorX - 0.5 + this.slide) * width, (anchorY - 0.5) * height)
    this.node.setSize(width, height)
    if (this.isInit) this.list.slotResized(this)
  }

  private tell(step: () => void): void {
    guarded(`${this.item}: entry ${this.index} cannot be shown`, step)
  }
}
