import { instantiate, type Node, PageView, type Prefab } from '#engine'
import { BaseComponent } from '../../core/component/base_component'

export const layout = (
  <node cover>
    <pages name="h8VwPage" cover>
      <row name="pnlContent" />
    </pages>
  </node>
)

/** New cells that a frame has time for. */
const AT_ONCE = 5

interface PageConfig {
  /** Cells of a page. */
  grid: number
  /** Places its children, the cells. */
  page: Prefab
  /** The layout of a cell; its class has `setData(entry)`. */
  prefab: string
}

/** Shows a list in pages of equal cells. Only pages that come into view get theirs. */
export class common_itempage_unit extends BaseComponent {
  private readonly view = this.part('h8VwPage', PageView)
  private config: PageConfig | undefined
  private entries: readonly unknown[] = []
  /** What each cell shows. */
  private readonly drawn = new WeakMap<Node, unknown>()
  private turned: ((index: number) => void) | undefined

  override initWidget(): void {
    this.setListFunc(true)
    const { node } = this.view
    node.on('page-turned', () => this.fill(this.getCurrentPageIndex()))
    node.on('scroll-began', () => {
      const index = this.getCurrentPageIndex()
      this.fill(index - 1)
      this.fill(index + 1)
    })
    node.on('scroll-ended', () => this.turned?.(this.getCurrentPageIndex()))
  }

  setConfig(config: PageConfig): void {
    this.config = config
  }
  /** Hears which page is shown when a turn has ended. */
  setEndScollCall(turned: (index: number) => void): void {
    this.turned = turned
  }

  getCurrentPageIndex(): number {
    return this.view.getCurrentPageIndex()
  }
  setCurrentPageIndex(index: number): void {
    this.view.setCurrentPageIndex(index)
  }

  updateDatas(entries: readonly unknown[]): void {
    if (!this.config) return
    const { grid, page } = this.config
    this.entries = entries
    const count = Math.ceil(entries.length / grid)
    while (this.view.getPages().length < count) this.view.addPage(instantiate(page))
    this.view.getPages().forEach((leaf, index) => {
      leaf.active = index < count
    })
    this.clearListFunc()
    this.fill(this.getCurrentPageIndex())
  }

  private fill(index: number): void {
    const page = this.view.getPages()[index]
    if (!page || !this.config) return
    const { grid, prefab } = this.config
    const entries = this.entries.slice(index * grid, (index + 1) * grid)
    const ready = page.children.length
    for (const [place, entry] of entries.slice(0, ready + AT_ONCE).entries()) {
      const cell = page.children[place] ?? instantiate(prefab)
      cell.active = true
      if (!this.drawn.has(cell) || this.drawn.get(cell) !== entry) {
        this.drawn.set(cell, entry)
        ;(cell.getComponent(prefab) as PageCell | null)?.setData(entry)
      }
      if (!cell.parent) page.addChild(cell)
    }
    for (const cell of page.children.slice(entries.length)) cell.active = false
    if (page.children.length < entries.length) this.addListFunc(() => this.fill(index))
  }
}

type PageCell = { setData(entry: unknown): void } & ReturnType<Node['getComponent']>
