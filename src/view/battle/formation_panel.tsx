import { Label, type NodeProps, type NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getSignPath } from '../../core/component/picture_paths'
import { Piece, Txt } from '../../core/kit'
import { tint } from '../../entity/monster/tint'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { formationVerdicts } from './matchups'

const SIDES = ['Own', 'Foe']

/** The two formations, the other side's on top, and what they do to each other. */
export class FormationPanel extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    const line = {
      as: 'barNumber',
      dark: true,
      anchor: [0, 0.5],
      x: -48,
      width: 146,
      overflow: 'shrink',
    } as const
    return (
      <Piece is="tooltip" width={212} height={116} {...props}>
        {SIDES.map((side, at) => (
          <node y={at ? 26 : -21}>
            <sprite name={`sp${side}`} x={-74} width={40} height={40} />
            <Txt name={`txt${side}`} {...line} y={10} />
            <Txt name={`txt${side}Verdict`} {...line} y={-11} />
          </node>
        ))}
      </Piece>
    )
  }

  /** Rows of the table `emconter`. */
  _setForm(own: number | undefined, other: number | undefined): void {
    const verdicts = formationVerdicts(own, other)
    this.node.active = !!(own || other)
    for (const [at, side] of SIDES.entries()) {
      const row = Config('emconter')?.[(at ? other : own) ?? 0]
      const verdict = verdicts?.[at]
      this.picture(`sp${side}`, row && getSignPath(`embattle/${row.icon}`))
      this.write(`txt${side}`, row && zqx.CodeBase.getConfigRealStr(row, 'name'))
      this.write(`txt${side}Verdict`, verdict?.caption)
      if (verdict) tint(this.part(`txt${side}Verdict`, Label), verdict.color)
    }
  }
}
