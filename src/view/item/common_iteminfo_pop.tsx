/*
 * Shows an item's name as the title and its description as the content; initData takes the bare id
 * and initWidget looks it up.
 */
import { Pop, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <Pop>
    <Txt name="txtContent" width={552} />
  </Pop>
)

/** An item's name and description. */
export class common_iteminfo_pop extends view_base {
  private itemId = 0

  override initData(id = 0): void {
    this.itemId = id
  }

  override initWidget(): void {
    const id = this.itemId
    const item = Config('item')?.[id]
    // An unknown id is logged, and the popup stays open with its texts unfilled.
    if (!item) return console.warn('没有道具配置', id)
    this.write('txtTitle', zqx.CodeBase.getConfigRealStr(item, 'name'))
    this.write('txtContent', zqx.CodeBase.getConfigRealStr(item, 'describe'))
  }
}
