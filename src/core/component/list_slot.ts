import { type Component, fadeIn, guarded, instantiate, moveTo, Node, sineOut, together } from '#engine'
import type { ScrollView } from './scroll_view'

/** What a list asks of the class of a cell. It may get one entry after another, the first before its `onLoad`. */
export interface ListCell extends Component {
  initData(index: number, entry: unknown): void
  /** The entry was changed by `updateItemData`. */
  refreshData?(index: number, entry: unknown): void
  /** The cell keeps its entry at another place. */
  onRefresh?(index: number): void

  // Set by the list

  _parentScrollview?: ScrollView
  /** Takes the entry out of the list. */
  removeSelf?(): void
  /** Names the slot, for paths. */
  renameSubItem?(name?: string): void
}

/** Seconds for a cell to slide in. */
const ENTER = 0.2

/** A place in a list with a cell in it. */
export class ListSlot {
  readonly node = new Node('scrollview_item')
  readonly cell: ListCell
  index = -1
  entry: unknown
  /** The cell shows the entry that now stands at its index. */
  isInit = false

  constructor(
    private readonly list: ScrollView,
    /** The layout of the cell. */
    readonly item: string,
  ) {
    const root = instantiate(item)
    this.cell = root.getComponent(item) as ListCell
    if (!this.cell) throw new Error(`The cell ${item} has no class of its name`)
    this.cell._parentScrollview = list
    this.cell.removeSelf = () => list.removeEntry(this.index)
    this.cell.renameSubItem = (name) => {
      if (name) this.node.name = name
    }
    root.on('size', () => this.fit())
  }

  /** Shows an entry; `enter` lets the cell slide in from the right. */
  newData(index: number, entry: unknown, enter: boolean): void {
    this.index = index
    this.entry = entry
    this.isInit = true
    this.tell(() => this.cell.initData(index, entry))
    const { node } = this.cell
    if (!node.parent) this.node.addChild(node)
    this.fit()
    if (!enter) return
    const { x, y } = node
    node.x += node.width
    this.node.opacity = 0
    this.node.runAction(fadeIn(ENTER))
    node.runAction(together(moveTo(ENTER, x, y, sineOut)))
  }

  refreshData(entry: unknown): void {
    const { cell, index } = this
    this.entry = entry
    this.tell(() => (cell.refreshData ? cell.refreshData(index, entry) : cell.initData(index, entry)))
  }

  moveTo(index: number): void {
    this.index = index
    this.tell(() => this.cell.onRefresh?.(index))
  }

  /** The slot is as big as its cell, which fills it whatever its anchor. */
  private fit(): void {
    const { node } = this.cell
    node.stopAllActions()
    node.setPosition((node.anchorX - 0.5) * node.width, (node.anchorY - 0.5) * node.height)
    this.node.size = node.size
    this.list.slotResized(this)
  }

  private tell(step: () => void): void {
    guarded(`${this.item}: entry ${this.index} cannot be shown`, step)
  }
}
