import { Label } from '#engine'
import { ItemCell, Pop, Showcase, StatGrid, Txt } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import { detailStats } from './bonuses'

export const layout = (
  <Pop title={['服装', 'Outfit', '의상']}>
    <Showcase>
      <ItemCell name="ndItem" />
    </Showcase>
    <Txt name="txtName" as="rowTitle" />
    <Txt name="txtCount" as="label" role="note" hidden />
    <StatGrid name="bonuses" width={552} />
  </Pop>
)

/** Tells of an outfit, or of the pieces that make one. */
export class common_fashion_details_pop extends view_base {
  private itemId = 0

  override initData({ id = 0 }: { id?: number } = {}): void {
    this.itemId = id
  }

  override initWidget(): void {
    const id = this.itemId
    const item = Config('item')?.[id]
    if (!item) return
    const isPiece = item.effecttype === 'WARDROBECHIP'
    const [needed = 0, made = 0] = item.effectvalue ?? []
    this.part('ndItem', common_itemicon_unit).setData({ id, btnBool: true })
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), item)
    this.shown('txtCount', isPiece)
    this.write('txtCount', `${heldOf(id)}/${needed}`)
    const bonuses = Config('wardrobe')?.[isPiece ? made : id]?.attr1 ?? []
    this.part('bonuses', StatGrid).show(detailStats(bonuses))
  }
}
