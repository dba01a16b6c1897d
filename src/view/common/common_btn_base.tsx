import { BaseComponent } from '../../core/component/base_component'
import { RedPoint } from '../../core/component/red_point'
import { CardTab } from '../../core/kit'
import { globals } from '../../global'
import { zqx } from '../../zqx'

export const layout = <CardTab click="didClickThisBtn" />

/** A button of a row in which one is chosen. */
export interface RowButton {
  name?: string
  /** Key of the red point. */
  btnId?: number
  /** The owner takes the choice from the cell before. */
  clickBack: (cell: common_btn_base, automatic: boolean) => void
  /** It is the chosen one; the cell keeps this true. */
  clickNow?: boolean
  width?: number
  /** An offer of the recharge shop goes when it ends. */
  endTime?: number
  viewId?: number
  /** Seconds without another tap on such buttons. */
  btnCd?: number
}

const RECHARGE_WAY = 18
const OFFERS = 2

/** A button of a row in which one is chosen. */
export class common_btn_base extends BaseComponent {
  protected data: RowButton | undefined
  /** Set by the list. */
  removeSelf?: () => void

  initData(_index: number, data: RowButton): void {
    this.setData(data)
  }

  setData(data: RowButton): void {
    const { clickNow, btnId = 0, width, name = '', endTime = 0, viewId } = data
    const another = data !== this.data
    this.data = data
    if (another) this.setSelect(false)
    if (clickNow) this.didClickThisBtn(undefined, true)
    const redPoint = this.part('redPoint', RedPoint)
    redPoint.removeRPListener()
    redPoint.setRPKey(btnId)
    if (width) this.node.width = width
    for (const label of ['txtNormal', 'txtSelect']) this.write(label, name)
    this.setDownTimestamp(viewId === RECHARGE_WAY ? endTime : 0)
  }

  didClickThisBtn(_event?: unknown, automatic = false): void {
    if (!this.data || this.part('ndSelect').active) return
    this.setSelect(true)
    this.data.clickBack(this, automatic)
  }

  setSelect(selected: boolean): void {
    this.shown('ndSelect', selected)
    this.shown('ndNormal', !selected)
    if (this.data) this.data.clickNow = selected
  }

  setHideSelf(shown: boolean): void {
    this.node.active = shown
  }

  override timeEnd(): void {
    this.removeSelf?.()
    if (globals.discountShopChooseNum === OFFERS) zqx.ViewMgr.closeUI('shop_recharge_pop')
  }
}
