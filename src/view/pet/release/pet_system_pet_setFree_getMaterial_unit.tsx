import { BaseComponent } from '../../../core/component/base_component'
import { getItemPath } from '../../../core/component/picture_paths'
import { type Amount, painted, Txt } from '../../../core/kit'
import { itemName } from '../../../mgrs/code_base/items'

export const layout = (
  <node width={322} height={96} use={painted('row')}>
    <sprite name="spIcon" width={64} height={64} left={16} centerY={3} />
    <Txt name="txtName" as="note" role="note" left={92} right={12} top={12} height={30} overflow="shrink" />
    <Txt name="txtCount" as="rowTitle" left={92} top={42} />
  </node>
)

/** A material that the chosen pets leave. */
export class pet_system_pet_setFree_getMaterial_unit extends BaseComponent {
  initData(_index: number, { id, count }: Amount): void {
    this.picture('spIcon', getItemPath(id))
    this.write('txtName', itemName(id))
    this.write('txtCount', count)
  }
}
