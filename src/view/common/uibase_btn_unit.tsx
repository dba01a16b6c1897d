import { BaseComponent } from '../../core/component/base_component'
import { List } from '../../core/kit'
import type { TabSet } from '../../global/tab_sets'
import { type StripTab, under_btn_unit } from './under_btn_unit'

/** The tabs share this width, as long as they are neither too narrow nor too wide. */
const WIDTH = 720
const NARROWEST = 144
const WIDEST = 240

export const layout = (
  <node height={128}>
    <List
      name="svTabs"
      cell="under_btn_unit"
      direction="horizontal"
      centerX={0}
      bottom={0}
      width={WIDTH}
      height={128}
      gap={0}
      maxLength={WIDTH}
      enterAnim={false}
    />
  </node>
)

/** The tabs at the foot of the tab container. */
export class uibase_btn_unit extends BaseComponent {
  private readonly svTabs = this.list('svTabs', under_btn_unit)
  private tabs: StripTab[] = []
  private chosen: number | undefined
  private choose: ((index: number) => void) | undefined

  /** `choose` hears of each choice, and first of the tab that is chosen now. */
  initData(list: TabSet['list'], chosen = 0, choose?: (index: number) => void): void {
    const width = Math.min(WIDEST, Math.max(NARROWEST, WIDTH / list.length))
    this.choose = choose
    this.chosen = undefined
    this.tabs = list.map(({ btnId }, index) => ({
      btnId,
      click: (at, cell) => this.chooseBtn(at, cell),
      select: index === chosen,
      width,
    }))
    this.svTabs.showItem(this.tabs, chosen)
  }

  chooseBtn(index: number, cell: under_btn_unit): void {
    if (index === this.chosen) return
    // The old tab may have got another cell since.
    if (this.chosen !== undefined) {
      this.tabs[this.chosen]!.select = false
      this.svTabs.getItem(this.chosen)?.getComponent(under_btn_unit)?.showLight(false)
    }
    this.chosen = index
    this.tabs[index]!.select = true
    cell.showLight(true)
    this.choose?.(index)
  }
}
