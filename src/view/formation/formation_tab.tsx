import type { NodeProps, NodeRecord } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { Piece, pressable, Txt } from '../../core/kit'
import { formationRow } from '../../mgrs/code_base/formations'
import { zqx } from '../../zqx'
import { formationIcon } from './effects'

export const TAB_HEIGHT = 112

/** One of the seven formations to choose from. */
export class FormationTab extends ChoiceCell<{ formId: number; dot: boolean }> {
  static layout(props: NodeProps): NodeRecord {
    const name = {
      as: 'badge',
      left: 4,
      right: 4,
      bottom: 12,
      height: 26,
      align: 'center',
      overflow: 'shrink',
    } as const
    return (
      <node width={96} height={TAB_HEIGHT} {...props} use={pressable('didClick', { clickDelay: 0 })}>
        <Piece name="ndNormal" is="tooltip" cover>
          <Txt name="txtNormal" dark {...name} />
        </Piece>
        <Piece name="ndSelect" is="row-on" cover hidden>
          <Txt name="txtSelect" {...name} />
        </Piece>
        <sprite name="spIcon" centerX={0} top={10} width={62} height={62} />
        <Piece name="ndDot" is="dot" right={-4} top={-6} hidden />
      </node>
    )
  }

  protected draw({ formId, dot }: FormationTab['entry']): void {
    const row = formationRow(formId)
    this.caption(row ? zqx.CodeBase.getConfigRealStr(row, 'name') : '')
    this.picture('spIcon', formationIcon(row))
    this.shown('ndDot', dot)
  }
}
