import {
  type Component,
  host,
  instantiate,
  LayoutType,
  type Node,
  type NodeProps,
  type NodeRecord,
  type Prefab,
  Widget,
} from '#engine'
import { BaseComponent } from '../component/base_component'
import { PageArrows } from './page_controls'
import { PageView } from './page_view'
import { Piece } from './pieces'

/** New cells that a frame has time for. */
const AT_ONCE = 5
/** Arrows stand in margins of at least this width. */
const ARROW = 64
/** Up to this Android only the current page keeps its cells. */
const SMALL_MEMORY = 6

type Margins = { [Side in 'left' | 'right' | 'top' | 'bottom']?: number }
type Padding = Margins | readonly [left: number, right: number, top: number, bottom: number]

/** The class of a cell, which is named like its layout. */
export interface PageCell<Entry> extends Component {
  setData?(entry: Entry): void
}
type CellCall<Entry> = (cell: PageCell<Entry>, entry: Entry) => void

export interface PageConfig<Entry> extends Margins {
  /** False or 0 leaves the well out. */
  showbg?: boolean | number
  /** A `LayoutType`; horizontal unless set. */
  type?: number
  /** Cells of a page. */
  grid?: number
  /** Places its children, the cells. */
  page?: Prefab
  /** The layout of a cell. */
  prefab?: string
  /** Fills a cell, in place of its `setData`. */
  datacall?: CellCall<Entry>
  /** Hears of each new cell. */
  createcall?: CellCall<Entry>
  padding?: Padding
}

/** Shows a list in pages of equal cells. Only pages that come into view get theirs. */
export class PageGrid<Entry = unknown> extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <Piece name="spBg" is="inset" cover />
        <PageView name="h8VwPage" cover />
        <PageArrows name="across" of="h8VwPage" cover hidden />
        <PageArrows name="down" of="h8VwPage" vertical cover hidden />
      </node>
    )
  }

  private readonly view = this.part('h8VwPage', PageView)
  private readonly margins = this.part('h8VwPage', Widget)
  private grid = 0
  private page: Prefab | undefined
  private prefab: string | undefined
  private datacall: CellCall<Entry> | undefined
  private createcall: CellCall<Entry> | undefined
  private entries: readonly Entry[] = []
  /** Cells that need not be drawn again. */
  private drawn = new WeakSet<Node>()

  override initWidget(): void {
    this.setListFunc(true)
    const { node } = this.view
    node.on('page-turned', () => this.fillCurrent())
    node.on('scroll-began', () => {
      for (const index of this.neighbours) this.fill(index)
    })
    node.on('scroll-ended', () => {
      const { system, systemVersion } = host()
      if (system !== 'Android' || systemVersion > SMALL_MEMORY) return
      for (const index of this.neighbours) this.view.getPage(index)?.clear()
    })
  }

  setConfig(config: PageConfig<Entry>): void {
    const { grid, page, prefab, datacall, createcall } = config
    this.showBg(config.showbg)
    this.setType(config.type)
    if (grid !== undefined) this.setGrid(grid)
    if (page) this.setPage(page)
    if (prefab) this.setPrefab(prefab)
    if (datacall) this.setDataCall(datacall)
    if (createcall) this.setCreateCall(createcall)
    const { left, right, top, bottom } = config
    if ((config.padding ?? left ?? right ?? top ?? bottom) !== undefined)
      this.setPadding(config.padding ?? config)
    this.setDatas(this.entries)
  }

  showBg(shown?: boolean | number): void {
    this.shown('spBg', shown !== false && shown !== 0)
  }
  /** With any other type than these two no finger turns the pages. */
  setType(type: number = LayoutType.horizontal): void {
    this.view.direction = (['horizontal', 'vertical'] as const).find((name) => LayoutType[name] === type)
    this.showArrows()
  }
  /** 0 counts as not set. */
  setGrid(cells: number): void {
    if (cells > 0) this.grid = cells
  }
  setPage(page: Prefab): void {
    this.page = page
  }
  setPrefab(prefab: string): void {
    this.prefab = prefab
  }
  setDataCall(call: CellCall<Entry>): void {
    this.datacall = call
  }
  setCreateCall(call: CellCall<Entry>): void {
    this.createcall = call
  }
  setPadding(padding: Padding = {}): void {
    const [left = 0, right = 0, top = 0, bottom = 0] =
      'length' in padding ? padding : [padding.left, padding.right, padding.top, padding.bottom]
    Object.assign(this.margins, { left, right, top, bottom })
    this.showArrows()
  }

  getPageView(): PageView {
    return this.view
  }
  getCurrentPageIndex(): number {
    return this.view.getCurrentPageIndex()
  }
  setCurrentPageIndex(index: number): void {
    this.view.setCurrentPageIndex(index)
  }
  /** Hears which page is shown when a turn has ended. */
  setEndScollCall(turned: (index: number) => void): void {
    this.view.setEndScollCall(turned)
  }

  /** Cells that show an entry already stay as they are. */
  setDatas(entries: readonly Entry[]): void {
    this.entries = entries
    if (!this.grid || !this.page) return
    const count = Math.ceil(entries.length / this.grid)
    while (this.view.getPages().length < count) this.view.addPage(instantiate(this.page))
    this.view.limit(count)
    this.fillCurrent()
  }

  /** Every cell is drawn anew, also for an entry that was changed in place. */
  updateDatas(entries: readonly Entry[]): void {
    this.drawn = new WeakSet()
    this.setDatas(entries)
  }

  updateData(entry: Entry, index: number): void {
    if (index < 0 || index >= this.entries.length) return
    this.entries = this.entries.with(index, entry)
    const cell = this.view.getPage(Math.floor(index / this.grid))?.children[index % this.grid]
    if (cell) this.draw(cell, entry)
  }

  private get neighbours(): number[] {
    return [-1, 1].map((step) => this.getCurrentPageIndex() + step)
  }

  private showArrows(): void {
    const { left, top } = this.margins
    this.shown('across', this.view.horizontal && Number(left) >= ARROW)
    this.shown('down', this.view.vertical && Number(top) >= ARROW)
  }

  private fillCurrent(): void {
    this.clearListFunc()
    this.fill(this.getCurrentPageIndex())
  }

  private fill(index: number): void {
    const { grid, prefab } = this
    const page = this.view.getPage(index)
    if (!page || !prefab) return
    const entries = this.entries.slice(index * grid, (index + 1) * grid)
    for (const [place, entry] of entries.slice(0, page.children.length + AT_ONCE).entries()) {
      const cell = page.children[place] ?? instantiate(prefab)
      if (!cell.parent) this.createcall?.(cell.getComponent(prefab)!, entry)
      if (!this.drawn.has(cell) || !cell.active) this.draw(cell, entry)
      if (!cell.parent) page.addChild(cell)
    }
    for (const cell of page.children.slice(entries.length)) cell.active = false
    if (page.children.length < entries.length) this.addListFunc(() => this.fill(index))
  }

  private draw(node: Node, entry: Entry): void {
    const cell: PageCell<Entry> = node.getComponent(node.name)!
    this.drawn.add(node)
    node.active = true
    if (this.datacall) this.datacall(cell, entry)
    else cell.setData?.(entry)
  }
}
