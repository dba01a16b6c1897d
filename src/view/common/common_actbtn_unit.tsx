import { Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { RedPoint } from '../../core/component/red_point'
import { Badge, Piece, pressable, Txt } from '../../core/kit'
import { globals } from '../../global'
import type { ButtonRow } from '../../tables/rows/buttonsort'
import { zqx } from '../../zqx'
import { showButtonPicture } from './button_picture'

export const layout = (
  <node width={132} height={160} use={pressable('didClickThisBtn')}>
    <Piece name="ndSelect" is="row-on" cover hidden />
    <Piece is="round" top={6} centerX={0} width={88} height={88}>
      <sprite name="spIcon" y={4} width={60} height={60} />
    </Piece>
    <Txt
      name="txtName"
      as="mapName"
      dark
      top={92}
      centerX={0}
      width={124}
      height={54}
      align="center"
      overflow="shrink"
    />
    <Badge name="redPoint" right={14} top={4} />
  </node>
)

/** An activity in the strip of the activity host. */
export interface ActivityButton {
  btnId: number
  btnCfg: ButtonRow
  /** The host's choice. */
  clickBack: (cell: common_actbtn_unit) => void
  /** It is the chosen one. */
  clickNow: boolean
}

/** The button of an activity. */
export class common_actbtn_unit extends BaseComponent {
  private readonly redPoint = this.part('redPoint', RedPoint)
  private readonly ndSelect = this.part('ndSelect')
  private data: ActivityButton | undefined

  get btnId(): number {
    return this.data?.btnId ?? 0
  }

  initData(_index: number, data: ActivityButton): void {
    this.setData(data)
  }

  setData(data: ActivityButton): void {
    const { btnId, btnCfg, clickNow } = data
    this.data = data
    this.setSelect(false)
    if (clickNow) this.didClickThisBtn()
    this.redPoint.removeRPListener()
    this.redPoint.setRPKey(btnId)
    showButtonPicture(this, this.part('spIcon', Sprite), btnCfg.icon)
    this.write('txtName', zqx.CodeBase.getConfigRealStr(btnCfg, 'name'))
  }

  didClickThisBtn(): void {
    if (!this.data || this.ndSelect.active) return
    this.setSelect(true)
    this.forgetReminder()
    this.data.clickBack(this)
  }

  /** The mark was for those who had not looked yet. */
  private forgetReminder(): void {
    const { btnId } = this
    globals.LoginRedBtnIds[btnId] = false
    zqx.DataMgr.getDataInst('MainBtn').saveActFirstRed(btnId, false)
    zqx.RPMgr.check(btnId)
  }

  setSelect(selected: boolean): void {
    this.ndSelect.active = selected
  }
}
