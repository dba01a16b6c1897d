import { BaseComponent } from '../../core/component/base_component'
import { painted, Txt } from '../../core/kit'
import { textColor } from '../../skin/look'
import { natureOf } from './spirit_model'

export const ROW = 60

export const layout = (
  <node width={560} height={ROW - 4} use={painted('row')}>
    <Txt name="txtName" as="label" left={24} centerY={3} />
    <Txt name="txtEffect" as="note" role="note" right={24} centerY={3} />
  </node>
)

/** A nature on the reel. */
export class spirit_character_cleanup_item_unit extends BaseComponent {
  show(nature: number, stressed: boolean): void {
    const { name, effect } = natureOf(nature)
    this.write('txtName', name)
    this.write('txtEffect', effect)
    this.part('txtName').color = textColor.onPage[stressed ? 'stressed' : 'normal']
  }
}
