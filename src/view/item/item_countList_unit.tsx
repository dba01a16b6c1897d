import { BaseComponent } from '../../core/component/base_component'
import { List } from '../../core/kit'
import { type CountedItem, item_count_unit } from './item_count_unit'

export const layout = (
  <node width={312} height={48}>
    <List name="counts" cell="item_count_unit" direction="horizontal" cover enterAnim={false} />
  </node>
)

/** A row of items with their numbers, which follows what the player holds. */
export class item_countList_unit extends BaseComponent {
  private entries: readonly CountedItem[] = []

  initData(entries?: readonly CountedItem[]): void {
    if (!entries) console.warn('没有捏: item_countList_unit got no list of items')
    this.entries = entries ?? []
    this.draw()
  }

  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    this.list('counts', item_count_unit).showItem(this.entries)
  }
}
