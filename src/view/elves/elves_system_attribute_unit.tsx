import { BaseComponent } from '../../core/component/base_component'
import { Txt } from '../../core/kit'
import { globals } from '../../global'
import { Config } from '../../tables'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'

export const layout = (
  <node width={322} height={42}>
    <sprite name="spIcon" left={4} centerY={0} width={38} height={38} />
    <Txt name="txtName" as="label" role="note" left={50} centerY={0} />
    <row right={10} centerY={0} gap={6}>
      <Txt name="txtValue" as="label" />
      <Txt name="txtGain" as="label" role="enough" />
    </row>
  </node>
)

const INTIMACY_GAINS = 10190
/** This place of the intimacy rows counts in percent. */
const PERCENT = 3

export interface StatRow {
  cfg: { type: number; value?: number }
  /** A gain is shown, `cardData` being the value after the step. */
  basicProperties?: boolean
  cardData?: number
  /** No gain: the creature can't take the step. */
  isClose?: boolean
  /** What intimacy of the level `qmdLv` adds; the gain is `cardData`. */
  intimacy?: boolean
  qmdLv?: number
}

/** An attribute of a creature with its value, and what a step of growth would add. */
export class elves_system_attribute_unit extends BaseComponent {
  initData(position: number, row: StatRow): void {
    const { cfg, isClose, cardData = 0 } = row
    const attribute = Config('attribute')?.[cfg.type]
    this.write('txtName', attribute ? zqx.CodeBase.getConfigRealStr(attribute, 'value') : '')
    const icon = attribute && !row.intimacy ? `${globals.ResNetPath}attribute/${attribute.icon}` : undefined
    this.picture('spIcon', icon)

    const { value = 0 } = cfg
    let shown = `${value}`
    let gain = row.basicProperties ? `${cardData - value}` : ''
    if (row.intimacy) {
      const amount = (sum: number) => (position === PERCENT ? `${sum / 100}%` : `${sum}`)
      shown = amount(Number(configList(INTIMACY_GAINS)[position] ?? 0) * (row.qmdLv ?? 0))
      gain = amount(cardData)
    }
    this.write('txtValue', shown)
    this.write('txtGain', gain && !isClose ? `(+${gain})` : '')
  }
}
