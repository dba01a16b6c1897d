import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, painted, Txt } from '../../core/kit'
import { assistConditions, assistShare } from '../../mgrs/code_base/assist'
import { text } from '../../mgrs/code_base/say'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { type Creature, wholePercent } from './assist_team'
import { attributeName } from './effects'

const SHARE_NOW = 1002192
const SHARE_AT_BEST = 1002193
const BASE = 1002195
/** By kind, from 1. */
const DEMANDS = [1002197, 1002196, 1002199, 1002200, 1002198]
const QUALITY = 2
const FIRST_QUALITY = 1001769

const LINES = [0, 1, 2, 3, 4, 5]

/** What a slot asks of its creature, and what each condition adds. */
export class AssistConditions extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props} use={[painted('card'), { type: 'block' }]}>
        <column centerX={0} centerY={4} gap={2}>
          <Txt name="txtNow" as="rowTitle" />
          <Txt name="txtBest" as="note" role="note" />
          <grid columns={2} gap={[8, 4]} padding={{ top: 8 }}>
            {LINES.map((at) => (
              <node name={`ndLine${at}`} width={322} height={58}>
                <Piece is="row" cover scale={0.7} />
                <Piece is="check-off" left={10} centerY={3} width={34} height={34} />
                <Piece name={`ndMet${at}`} is="check-on" left={10} centerY={3} width={34} height={34} />
                <Txt
                  name={`txtLine${at}`}
                  as="mapName"
                  left={52}
                  right={10}
                  centerY={3}
                  height={30}
                  valign="center"
                  overflow="shrink"
                />
              </node>
            ))}
          </grid>
        </column>
      </node>
    )
  }

  show(slot: number, creature: Creature): void {
    const share = assistShare(slot, creature)
    const [attribute = 0, best = 0] = Config('spiritHelp')?.[slot]?.attribute?.[0] ?? []
    this.write('txtNow', text(SHARE_NOW, wholePercent(share.rate), attributeName(share.attribute)))
    this.write('txtBest', text(SHARE_AT_BEST, wholePercent(best), attributeName(attribute)))
    const conditions = assistConditions(slot, creature)
    for (const at of LINES) {
      const condition = conditions[at]
      this.shown(`ndLine${at}`, !!condition)
      if (!condition) continue
      const { kind, threshold, rate, met } = condition
      const demand = DEMANDS[kind - 1]
      const goal = kind === QUALITY ? text(FIRST_QUALITY + threshold - 1) : threshold
      // Some texts go on behind the place for the number.
      const [words = ''] = text(demand ?? BASE).split(demand ? '${str1}' : '${str0}')
      this.write(`txtLine${at}`, zqx.CodeBase.formatString(words, goal) + wholePercent(rate))
      this.part(`txtLine${at}`).color = textColor.onPage[met ? 'enough' : 'note']
      this.shown(`ndMet${at}`, met)
    }
  }
}
