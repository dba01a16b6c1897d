import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, painted, Rich, squeeze, Txt } from '../../core/kit'
import { FORMATIONS, formationRow } from '../../mgrs/code_base/formations'
import { text } from '../../mgrs/code_base/say'
import { SLOTS } from '../../mgrs/code_base/teams'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import type { Bonus } from '../../tables/columns'
import type { FormationLevelRow } from '../../tables/rows/embattle'
import { zqx } from '../../zqx'
import { effectName, formationIcon, gainFirst, signedPercent } from './effects'

export const FACTS_HEIGHT = 324

const EFFECTS_OF = 1002323
const DAMAGE = 1002330
const LINE = 316
/** A formation meets the six others. */
const OTHERS = [0, 1, 2, 3, 4, 5]

const inkOf = (value: number) => textColor.onPage[value < 0 ? 'short' : 'enough']

const richEffect = (effect: Bonus) =>
  `${effectName(effect)}<color=#${inkOf(effect[1]).toString(16)}>${signedPercent(effect[1])}</color>`

const nameOf = (row: FormationLevelRow | undefined) => (row ? zqx.CodeBase.getConfigRealStr(row, 'name') : '')

/** What a formation gives on each spot, and how it fares against the others. */
export class FormationFacts extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    const word = { left: 58, right: 8, height: 26, valign: 'center', overflow: 'shrink' } as const
    return (
      <node height={FACTS_HEIGHT} {...props} use={painted('card')}>
        <row left={24} top={22} gap={12}>
          <Txt name="txtFormation" as="rowTitle" />
          <Txt name="txtLevel" as="rowTitle" role="stressed" />
        </row>
        <grid centerX={0} top={76} columns={2} gap={[8, 0]}>
          {SLOTS.map((at) => (
            <node width={LINE} height={32}>
              <Rich name={`txtLine${at}`} as="note" anchor={[0, 0.5]} x={-LINE / 2} />
            </node>
          ))}
        </grid>
        <grid centerX={0} bottom={18} columns={3} gap={[6, 2]}>
          {OTHERS.map((at) => (
            <node name={`ndOther${at}`} width={214} height={62}>
              <Piece is="row" cover scale={0.7} />
              <sprite name={`spOther${at}`} left={8} centerY={2} width={44} height={44} />
              <Txt name={`txtOther${at}`} as="badge" top={4} {...word} />
              <Txt name={`txtDamage${at}`} as="badge" top={27} {...word} />
            </node>
          ))}
        </grid>
      </node>
    )
  }

  show(row: FormationLevelRow | undefined): void {
    this.write('txtFormation', row && nameOf(row) + text(EFFECTS_OF, ''))
    this.write('txtLevel', row && `Lv.${row.lv}`)
    for (const at of SLOTS) {
      const effects = gainFirst(row?.attribute?.[at])
      this.write(`txtLine${at}`, effects.length ? `${at + 1}  ${effects.map(richEffect).join('  ')}` : '')
      squeeze(this.part(`txtLine${at}`), LINE)
    }
    const others = row ? matchupsOf(row.type) : []
    for (const at of OTHERS) {
      const other = others[at]
      this.shown(`ndOther${at}`, !!other)
      if (!other) continue
      const face = formationRow(other.type)
      this.picture(`spOther${at}`, formationIcon(face))
      this.write(`txtOther${at}`, `vs ${nameOf(face)}`)
      this.write(`txtDamage${at}`, text(DAMAGE) + signedPercent(other.damage))
      this.part(`txtDamage${at}`).color = inkOf(other.damage)
    }
  }
}

/** The formations that it counters, then all others but itself. */
function matchupsOf(own: number) {
  const row = Config('emconter')?.[own]
  if (!row) return []
  const { counter = [], counteradd = 0, counterred = 0 } = row
  const rest = FORMATIONS.filter((type) => type !== own && !counter.includes(type))
  return [
    ...counter.map((type) => ({ type, damage: counteradd })),
    ...rest.map((type) => ({ type, damage: -counterred })),
  ]
}
