import { BaseComponent } from '../../core/component/base_component'
import { StatIcon, Txt } from '../../core/kit'
import { lang } from '../../global'
import type { VelkariTravel } from '../../protocol'

export const layout = (
  <node width={190} height={42}>
    <StatIcon name="icon" size={34} left={0} />
    <Txt name="txtGain" as="label" left={40} right={0} height={32} valign="center" overflow="shrink" />
  </node>
)

/** Effort that a trip brings. */
export class elves_travelAttr_unit extends BaseComponent {
  initData(_index: number, { attrId, count }: VelkariTravel.AttrReward): void {
    this.part('icon', StatIcon).show(attrId)
    this.write('txtGain', `${lang.EquipMentType[attrId] ?? ''} +${count}`)
  }
}
