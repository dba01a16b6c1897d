import { ProgressBar } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import { Bar, Txt } from '../../core/kit'
import { globals, lang } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'

export const layout = (
  <row width={520} height={56} gap={12}>
    <sprite name="spIcon" width={48} height={48} />
    <Txt name="txtName" as="label" width={150} height={32} valign="center" overflow="shrink" />
    <Bar name="ndBar" width={245}>
      <Txt name="txtValue" as="barNumber" dark y={1} />
    </Bar>
  </row>
)

export interface EffortRow {
  /** `index` is a text for the name of the attribute `type`. */
  cfg: { value?: number; index?: number; type: number }
  effortsMax: number
}

/** How far an effort value has come. */
export class common_cultivate_effort_unit extends BaseComponent implements ListCell {
  initData(_index: number, { cfg: { value = 0, index, type }, effortsMax }: EffortRow): void {
    const name = index ? text(index) : lang.EquipMentType[type]
    const shown = Math.min(value, effortsMax)
    this.write('txtName', name)
    this.write('txtValue', `${shown}/${effortsMax}`)
    this.part('ndBar', ProgressBar).progress = shown / effortsMax
    const icon = Config('attribute')?.[type]?.icon
    if (icon) this.picture('spIcon', `${globals.ResNetPath}attribute/${icon}`)
  }
}
