import { BaseComponent } from '../../core/component/base_component'
import { Choice } from '../../core/component/choice'
import { List } from '../../core/kit'
import type { TabSet } from '../../global/tab_sets'
import { zqx } from '../../zqx'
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
      hidden
    />
  </node>
)

/** The tabs at the foot of the tab container. */
export class uibase_btn_unit extends BaseComponent {
  private readonly tabs = new Choice(this.list('svTabs', under_btn_unit), {
    may: isOpen,
    chosen: (_, index) => this.choose?.(index),
  })
  private choose: ((index: number) => void) | undefined

  /** `choose` hears of each choice, and first of the tab that is chosen now. */
  initData(list: TabSet['list'], chosen = 0, choose?: (index: number) => void): void {
    this.shown('svTabs', true)
    const width = Math.min(WIDEST, Math.max(NARROWEST, WIDTH / list.length))
    const tabs = list.map(({ btnId }) => ({ btnId, width }))
    this.choose = choose
    this.tabs.mark(-1)
    this.tabs.show(tabs, chosen)
    this.chooseBtn(chosen)
  }

  chooseBtn(index: number): void {
    this.tabs.choose(index)
  }
  /** Lights a tab, or none, and tells nobody. */
  mark(index = -1): void {
    this.tabs.mark(index)
  }
}

/** A locked tab says when it opens. */
function isOpen({ btnId }: StripTab): boolean {
  if (!btnId || zqx.CodeBase.isBtnOpen(btnId)) return true
  zqx.CodeBase.showBtnOpenTips(btnId)
  return false
}
