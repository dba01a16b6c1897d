import { BaseComponent } from '../../core/component/base_component'
import { CellGrid, List, painted, signs } from '../../core/kit'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { someGoods } from './samples'

export const layout = (
  <node cover>
    <CellGrid name="grid" left={0} right={0} top={0} height={270} />
    <List name="low" cell="common_itemicon_unit" left={0} right={0} top={274} height={230} />
    <node left={0} right={0} top={510} bottom={0} use={painted('card')}>
      <List
        name="high"
        cell="common_itemicon_unit"
        cover
        empty={signs('No letters yet')}
        emptyIcon="icon-mail"
      />
    </node>
  </node>
)

/** A grid that grows to the width, and empty lists with little and much room. */
export class lists_shelf extends BaseComponent {
  override initWidget(): void {
    this.list('grid', common_itemicon_unit).showItem(someGoods(11))
    for (const name of ['low', 'high']) this.list(name, common_itemicon_unit).showItem([])
  }
}
