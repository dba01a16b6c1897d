import { Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { RedPoint } from '../../core/component/red_point'
import { Badge, lightSlot, Slot } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { showButtonPicture } from './button_picture'

export const layout = (
  <Slot iconName="spIcon" label="txtName" click="didClickItem">
    <Badge name="redPoint" x={34} y={44} right={undefined} top={undefined} />
  </Slot>
)

/** What a tab of the strip shows. */
export interface StripTab {
  btnId?: number | undefined
  /** The strip's choice. */
  click: (index: number, cell: under_btn_unit) => void
  /** It is the chosen one. */
  select: boolean
  width: number
}

/** A tab at the foot of the tab container. */
export class under_btn_unit extends BaseComponent {
  private readonly redPoint = this.part('redPoint', RedPoint)
  private index = 0
  private tab: StripTab | undefined

  initData(index: number, tab: StripTab): void {
    this.index = index
    this.tab = tab
    this.node.width = tab.width
    this.paint(tab.btnId)
    this.showLight(tab.select)
    if (!tab.select || this.didClickItem()) return
    tab.select = false
    this.showLight(false)
  }

  private paint(btnId = 0): void {
    const row = Config('buttonsort')?.[btnId]
    showButtonPicture(this, this.part('spIcon', Sprite), row?.icon, 'buttonsort')
    this.write('txtName', row?.name ? zqx.CodeBase.getConfigRealStr(row, 'name') : '')
    this.redPoint.removeRPListener()
    this.redPoint.setRPKey(btnId)
  }

  /** A locked one says when it opens, and answers false. */
  didClickItem(): boolean {
    const { btnId, click } = this.tab!
    if (btnId && !zqx.CodeBase.isBtnOpen(btnId)) {
      zqx.CodeBase.showBtnOpenTips(btnId)
      return false
    }
    click(this.index, this)
    return true
  }

  showLight(here: boolean): void {
    lightSlot(this.node, here)
  }
}
