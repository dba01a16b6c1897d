import { BaseComponent } from '../../core/component/base_component'
import { assist_middle_page_item_unit } from './assist_middle_page_item_unit'

export const layout = (
  <node cover>
    <row centerX={0} centerY={0} gap={8}>
      <prefab is="assist_middle_page_item_unit" name="first" />
      <prefab is="assist_middle_page_item_unit" name="second" />
    </row>
  </node>
)

/** Two slots of the assist team. */
export class assist_middle_page_unit extends BaseComponent {
  readonly slots = [
    this.part('first', assist_middle_page_item_unit),
    this.part('second', assist_middle_page_item_unit),
  ]
}
