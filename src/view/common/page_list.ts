import { instantiate, type Node } from '#engine'
import { Choice } from '../../core/component/choice'
import { layoutNamed } from '../../layouts/names'
import { text } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'
import { type PageButton, page_btn_item } from './page_btn_item'

type PageData = readonly unknown[] & { btnCallback?: (index: number, button: PageButton) => void }

/** The base of views with tabs that keep their pages: each is made when it is first chosen. */
export class page_list extends view_base {
  // Set by the layout, which also names "page_btn_item" in its `needs`
  /** Text ids of the tabs, and the view of each. */
  i18Info: readonly number[] = []
  viewNames: readonly string[] = []
  ndBtns!: Node
  ndViews!: Node

  private data: PageData = []
  private page = ''
  /** Pages that are there or on their way. */
  private readonly asked = new Set<string>()

  /** One entry for each page. */
  override initData(data: PageData = []): void {
    this.data = data
  }

  override initWidget(): void {
    const cells = this.i18Info.map(() => instantiate('page_btn_item').getComponent(page_btn_item)!)
    const tabs = new Choice(cells, { chosen: (button, index) => this.choose(button, index), repeats: true })
    tabs.show(this.i18Info.map((id) => ({ btnName: text(id) })))
    for (const { node } of cells) this.ndBtns.addChild(node)
    tabs.choose(0)
  }

  private choose(button: PageButton, index: number): void {
    const name = this.viewNames[index]
    if (!name) return
    this.data.btnCallback?.(index, button)
    this.page = name
    this.showPages()
    if (this.asked.has(name)) return
    this.asked.add(name)
    this.addUI(layoutNamed(name), () => this.showPages(), 0, this.ndViews, undefined, this.data[index])
  }

  private showPages(): void {
    for (const page of this.ndViews.children) page.active = page.name === this.page
  }

  /** The pages hear of it by their own `close`. */
  override close(): void {
    const pages = this.ndViews.children.map((page) => page.getComponent(page.name))
    super.close()
    for (const page of pages) if (page instanceof view_base) page.close()
  }

  /** The next choice tries again. */
  override uiFailed(name: string): void {
    this.asked.delete(name)
  }
}
