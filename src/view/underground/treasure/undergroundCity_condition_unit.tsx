import { BaseComponent } from '../../../core/component/base_component'
import { Piece, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import type { Dungeons } from '../../../protocol'
import { ConditionKind } from '../../../rules/treasure_hunt'
import { textColor } from '../../../skin/look'
import { zqx } from '../../../zqx'

const [OF_ELEMENT, WITH_STARS, OF_NATURE, WITH_TALENT] = [1002896, 1002897, 1002898, 1002899]
const [MET, UNMET] = [1003135, 1002099]

export const layout = (
  <Piece is="row" width={552} height={68}>
    <Piece is="check-off" left={16} centerY={3} width={40} height={40} />
    <Piece name="ndMet" is="tick" left={16} centerY={3} width={40} height={40} />
    <Txt
      name="txtDemand"
      as="label"
      left={68}
      right={136}
      centerY={3}
      height={34}
      valign="center"
      overflow="shrink"
    />
    <Txt name="txtState" as="note" right={20} centerY={3} />
  </Piece>
)

function demand({ id, low }: Dungeons.Condition): string {
  if (id === ConditionKind.stars) return text(WITH_STARS, low)
  if (id === ConditionKind.nature) return text(OF_NATURE, low)
  if (id === ConditionKind.talent) return text(WITH_TALENT, low)
  return text(OF_ELEMENT, id === ConditionKind.element ? zqx.CodeBase.getEvelsDepartType(low) : '')
}

/** What a task asks of its party, and whether somebody in it meets that. */
export class undergroundCity_condition_unit extends BaseComponent {
  initData(_index: number, { condition, met }: { condition: Dungeons.Condition; met: boolean }): void {
    this.write('txtDemand', demand(condition))
    this.write('txtState', `(${text(met ? MET : UNMET)})`)
    this.shown('ndMet', met)
    this.part('txtDemand').color = textColor.onPage[met ? 'enough' : 'normal']
    this.part('txtState').color = textColor.onPage[met ? 'enough' : 'short']
  }
}
