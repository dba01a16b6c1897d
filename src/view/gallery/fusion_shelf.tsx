/*
 * Shows the fusion cost cell in a horizontal list, once with enough of the item and once with too
 * little.
 */
import { BaseComponent } from '../../core/component/base_component'
import { List } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { fit_currency_item_unit } from '../fit'
import { Shelf, Specimens } from './shelf'

export const layout = (
  <Shelf>
    <Specimens of="fit_currency_item_unit: enough, short">
      <List name="costs" cell="fit_currency_item_unit" direction="horizontal" width={220} height={104} />
    </Specimens>
  </Shelf>
)

/** The cost cell of creature fusion, which no screen has. */
export class fusion_shelf extends BaseComponent {
  override initWidget(): void {
    // The counts follow the bag: the first asks for just what is held, the second for 5 more, so
    // it is short even with a full bag.
    this.list('costs', fit_currency_item_unit).showItem([
      { id: 6034, count: heldOf(6034) },
      { id: 6037, count: heldOf(6037) + 5, meet: true },
    ])
  }
}
