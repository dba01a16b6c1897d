import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import { Txt } from '../../core/kit'
import { lang } from '../../global'
import { zqx } from '../../zqx'

export const layout = (
  <row width={400} height={36} gap={12} align="center">
    <Txt name="txtName" as="label" />
    <Txt name="txtValue" as="label" />
    <Txt name="txtAdd" as="label" />
  </row>
)

/** Colour row of what has none of its own. */
const PLAIN = 8

export interface AttributeLine {
  /** Attribute, value, whether that is a percentage in parts of ten thousand, and a text to add. */
  list?: readonly [attribute: number, value?: number, percent?: number | boolean, added?: string]
  /** Colour rows of name, value and added text; 0 leaves a text as it is. */
  color?: readonly number[]
  /** Stands there in place of an attribute. */
  describe?: string
}

/** One attribute with its value. */
export class common_attr_unit extends BaseComponent implements ListCell {
  initData(_index: number, { list = [0], color = [], describe }: AttributeLine): void {
    const [attribute, value, percent, added] = list
    const name = (percent ? lang.EquipMentPerType : lang.EquipMentType)[attribute]
    const shown = percent ? `${(value ?? 0) / 100}%` : value || ''
    this.writeIn('txtName', describe || (name ? `${name}:` : ''), color[0])
    this.writeIn('txtValue', describe ? '' : shown, color[1])
    this.writeIn('txtAdd', (!describe && added) || '', color[2])
  }

  private writeIn(part: string, text: string | number, color = PLAIN): void {
    const label = this.part(part, Label)
    label.string = text
    if (color) zqx.CodeBase.getColorCfg(label, color)
  }
}
