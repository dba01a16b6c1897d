import { Label } from '#engine'
import { getTitlePath } from '../../core/component/picture_paths'
import { ItemCell, Pop, Showcase, StatGrid, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import { detailStats } from './bonuses'

export const layout = (
  <Pop title={['称号', 'Title', '칭호']}>
    <Showcase>
      <ItemCell name="ndItem" />
    </Showcase>
    <Txt name="txtName" as="rowTitle" />
    <node width={480} height={92}>
      <sprite name="spTitle" scale={0.8} />
    </node>
    <StatGrid name="bonuses" width={552} />
  </Pop>
)

/** Has the name and the picture of all titles. */
const ANY_TITLE = 2600059

/** Tells of the title that an item gives. */
export class common_title_details_pop extends view_base {
  private itemId = 0

  override initData({ id = 0 }: { id?: number } = {}): void {
    this.itemId = id
  }

  override initWidget(): void {
    const id = Config('item')?.[this.itemId]?.effectvalue?.[0] ?? 0
    const title = Config('title')?.[id]
    this.part('ndItem', common_itemicon_unit).setData({ id: ANY_TITLE, btnBool: true })
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), { id: ANY_TITLE })
    if (!title) return
    this.picture('spTitle', getTitlePath(id))
    this.part('bonuses', StatGrid).show(detailStats(title.attr ?? []))
  }
}
