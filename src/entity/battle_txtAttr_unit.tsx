import { Label } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { Piece, Txt } from '../core/kit'
import { lang } from '../global'
import { TextColor, tint } from './monster/tint'

export const layout = (
  <row height={24}>
    <Piece name="spTrend" is="stat-arrow" width={20} height={20} />
    <Txt name="txtAttr" as="barNumber" dark />
  </row>
)

export interface AttributeChange {
  id: number
  value: number
}

/** Says beside a unit that its buffs raise or lower an attribute. */
export class battle_txtAttr_unit extends BaseComponent {
  initData(_index: number, change: AttributeChange): void {
    this.setData(change)
  }

  setData({ id, value }: AttributeChange): void {
    const raised = value >= 0
    this.write('txtAttr', lang.BatBuffName[id])
    tint(this.part('txtAttr', Label), raised ? TextColor.green : TextColor.red)
    this.part('spTrend').angle = raised ? 90 : -90
    this.part('spTrend').color = raised ? 0xffffff : 0xff6060
  }
}
