import { BaseComponent } from '../../core/component/base_component'
import { Piece, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const layout = (
  <Piece is="tooltip" width={232} height={68}>
    <Txt name="txtName" as="tab" role="stressed" dark y={2} width={196} align="center" overflow="shrink" />
  </Piece>
)

/** The name of the skill that a unit is about to use. */
export class battle_skillname_unit extends BaseComponent {
  initSkill(skillId: number): void {
    this.write('txtName', zqx.CodeBase.getConfigRealStr(Config('skill')?.[skillId], 'name'))
  }
}
