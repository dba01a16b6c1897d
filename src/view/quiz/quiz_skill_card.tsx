/*
 * Draws one skill with its sign, name, power and description. The layout names the parts and
 * show() fills them from the skill table. A question uses the card twice: first with "???" in
 * place of the power, then with the real number once the answer is in.
 */
import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Panel, Rich, Strip, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { SkillSign } from '../elves'

/** The skill that a question of the competition paper is about. */
export class QuizSkillCard extends BaseComponent {
  /**
   * `props` is spread last, so what the caller passes, such as `hidden`, wins over the defaults
   * here.
   */
  static layout(props: NodeProps): NodeRecord {
    return (
      <Panel is="card" width={520} gap={14} padding={{ top: 28, bottom: 36 }} {...props}>
        <SkillSign name="sign" size={120} />
        <Txt name="txtName" as="popupTitle" />
        <Strip is="inset" height={58} gap={16} padding={{ left: 28, right: 28 }}>
          <Txt text={['威力', 'Power', '위력']} as="label" />
          <Txt name="txtPower" as="number" />
        </Strip>
        <Rich name="rtAbout" width={450} align="center" />
      </Panel>
    )
  }

  show(id: number, power: number | '???'): void {
    const row = Config('skill')?.[id]
    this.part('sign', SkillSign).show({ id })
    this.write('txtName', zqx.CodeBase.getConfigRealStr(row, 'name'))
    this.write('txtPower', power)
    this.write('rtAbout', zqx.CodeBase.getConfigRealStr(row, 'des'))
  }
}
