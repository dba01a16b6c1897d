import { instantiate, type Node } from '#engine'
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

  private buttons: PageButton[] = []
  private data: PageData = []
  private page = ''
  /** Pages that are there or on their way. */
  private readonly asked = new Set<string>()

  /** One entry for each page. */
  override initData(data: PageData = []): void {
    this.data = data
    this.buttons = this.i18Info.map((textId, index) => ({
      btnName: text(textId),
      callback: (chosen) => this.choose(chosen),
      isSelect: index === 0,
    }))
    for (const [index, button] of this.buttons.entries()) {
      const tab = instantiate('page_btn_item')
      tab.getComponent(page_btn_item)!.initData(index, button)
      this.ndBtns.addChild(tab)
    }
    this.choose(0)
  }

  private choose(index: number): void {
    const button = this.buttons[index]
    const name = this.viewNames[index]
    if (!button || !name) return
    this.data.btnCallback?.(index, button)
    for (const each of this.buttons) each.isSelect = each === button
    for (const tab of this.ndBtns.children) tab.getComponent(page_btn_item)?.updateStatus()
    this.page = name
    this.showPages()
    if (this.asked.has(name)) return
    this.asked.add(name)
    this.addUI(name, () => this.showPages(), 0, this.ndViews, undefined, this.data[index])
  }

  private showPages(): void {
    for (const page of this.ndViews.children) page.active = page.name === this.page
  }

  /** The next choice tries again. */
  override uiFailed(name: string): void {
    this.asked.delete(name)
  }
}
