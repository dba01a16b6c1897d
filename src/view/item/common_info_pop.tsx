/*
 * Fills a popup with an item's table entries: icon, coloured name, description, bonuses, use and
 * source. initData only stores the id, and draw() does the reading and writing, so that a subclass
 * can store another id and draw again. Texts that are empty and lists without entries are hidden.
 */
import { Label } from '#engine'
import { ItemCell, List, Pop, Showcase, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { common_attr_unit } from './common_attr_unit'
import { common_itemicon_unit } from './common_itemicon_unit'

const WIDTH = 552

export const layout = (
  <Pop title={1001637}>
    <Showcase>
      <ItemCell name="ndItem" />
    </Showcase>
    <Txt name="txtName" as="popupTitle" width={WIDTH} align="center" overflow="shrink" />
    <Txt name="txtDetail" width={WIDTH} align="center" />
    <Txt name="txtBuff" role="stressed" width={WIDTH} align="center" />
    <List name="ndAttr" cell="common_attr_unit" width={WIDTH} height={58} gap={4} maxLength={280} />
    <column name="ndUse" width={WIDTH}>
      <Txt name="txtUse" align="center" as="note" role="note" width={WIDTH} />
    </column>
    <column name="ndWay" width={WIDTH}>
      <Txt name="txtWay" align="center" as="note" role="note" width={WIDTH} />
    </column>
  </Pop>
)

/** Tells all that the tables know of an item. */
export class common_info_pop extends view_base {
  protected itemId = 0

  override initData({ id = 0 }: { id?: number } = {}): void {
    this.itemId = id
  }

  override initWidget(): void {
    this.draw()
  }

  protected draw(): void {
    const id = this.itemId
    const item = Config('item')?.[id]
    // An unknown id leaves the parts as they are, including those of an item drawn before.
    if (!item) return
    const { getConfigRealStr, setTxtItemColor } = zqx.CodeBase
    this.part('ndItem', common_itemicon_unit).setData({ id, btnBool: true })
    setTxtItemColor(this.part('txtName', Label), item)
    this.writeOrHide('txtDetail', getConfigRealStr(item, 'describe'))
    // ndWay is hidden in place of txtWay, so the column around the text goes too. The check on
    // item.getway comes first, so an item without one yields an empty text.
    this.writeOrHide('txtWay', item.getway && getConfigRealStr(item, 'getway'), 'ndWay')
    this.writeOrHide('txtUse', item.usecondition && getConfigRealStr(item, 'usecondition'), 'ndUse')
    // Only ORNAMENT1 items are looked up in the specialty table, under the item's own id; for
    // others buff is false and the text is hidden.
    const buff = item.type === 'ORNAMENT1' && Config('specialty')?.[id]
    this.writeOrHide('txtBuff', buff ? getConfigRealStr(buff, 'describe') : '')

    const bonuses = Config('equipment')?.[id]?.initial ?? []
    this.shown('ndAttr', bonuses.length > 0)
    this.list('ndAttr', common_attr_unit).showItem(bonuses.map((list) => ({ list })))
  }

  /** An empty text takes no room. */
  private writeOrHide(part: string, text = '', holder = part): void {
    // Text and visibility are both set at each draw, so a part hidden for one item returns for the
    // next.
    this.write(part, text)
    this.shown(holder, !!text)
  }
}
