import { Label } from '#engine'
import { ItemCell, Pop, Showcase, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { common_itemicon_unit } from './common_itemicon_unit'

export const layout = (
  <Pop title={['道具', 'Item', '아이템']} width={576} gap={16}>
    <Showcase width={496}>
      <ItemCell name="ndItem" />
    </Showcase>
    <Txt name="txtName" as="rowTitle" />
    <Txt name="txtDescribe" width={496} align="center" />
  </Pop>
)

/** An item of an event: its picture, name and description. */
export class limitActivities_show_pop extends view_base {
  private itemId = 0

  override initData({ id = 0 }: { id?: number } = {}): void {
    this.itemId = id
  }

  override initWidget(): void {
    this.part('ndItem', common_itemicon_unit).setData({ id: this.itemId, btnBool: true })
    const item = Config('item')?.[this.itemId]
    if (!item) return
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), item)
    this.write('txtDescribe', zqx.CodeBase.getConfigRealStr(item, 'describe'))
  }
}
