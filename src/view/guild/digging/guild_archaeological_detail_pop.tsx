import { Label } from '#engine'
import { Btn, ItemCell, LongText, Pop, Showcase, Txt } from '../../../core/kit'
import { roleData } from '../../../mgrs/code_base/role'
import { isTooSoon, refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import type { ItemRow } from '../../../tables/rows/item'
import { zqx } from '../../../zqx'
import { common_itemicon_unit } from '../../item/common_itemicon_unit'
import { colorName } from '../../item/item_face'
import { view_base } from '../../view_base'
import { isDigging } from './dig'

export const layout = (
  <Pop title={['道具', 'Item', '아이템']} gap={18}>
    <Showcase>
      <ItemCell name="ndItem" />
    </Showcase>
    <Txt name="txtName" as="rowTitle" />
    <LongText name="txtDescribe" width={552} most={300} align="center" />
    <Btn text={['使用', 'Use', '사용']} kind="gold" click="didClickUse" />
  </Pop>
)

const MAPS_BUTTON = 1103
const [OPENS_AT, STILL_DIGGING] = [1001114, 1003559]

type Usable = ItemRow & { id: number }

/** A treasure map, whose use begins a dig. */
export class guild_archaeological_detail_pop extends view_base {
  private item!: Usable

  override initData({ item }: { item: Usable }): void {
    this.item = item
  }

  override initWidget(): void {
    const { item } = this
    const { getConfigRealStr } = zqx.CodeBase
    const count = item.count ? `X${item.count}` : ''
    this.part('ndItem', common_itemicon_unit).setData({ id: item.id, count, btnBool: true })
    this.write('txtName', getConfigRealStr(item, 'name'))
    colorName(this.part('txtName', Label), item.quality)
    this.write('txtDescribe', getConfigRealStr(item, 'describe'))
  }

  didClickUse(): void {
    const { id } = this.item
    const { MsgUseTreasureMapReq } = Proto_MAP.AlliArchaeology
    const level = Number(Config('buttonsort')?.[MAPS_BUTTON]?.key?.[0])
    if ((roleData().lv ?? 0) < level) refuse(OPENS_AT, level)
    else if (isDigging()) refuse(STILL_DIGGING)
    else if (!isTooSoon(MsgUseTreasureMapReq)) {
      zqx.Net.request(MsgUseTreasureMapReq, { mapId: id })
      zqx.ViewMgr.showConsumeItemTips([{ id, count: 1 }])
    }
    this.close()
  }
}
