import { Label } from '#engine'
import { Pending } from '../../core/component/pending'
import { Btn, ItemCell, List, Pop, Txt } from '../../core/kit'
import { heldOf, itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { common_exchange_unit, type ExchangeRow, offers } from './common_exchange_unit'
import { common_itemicon_unit } from './common_itemicon_unit'
import { colorName } from './item_face'

const WIDTH = 552
const TEXT = WIDTH - 104 - 20

export const layout = (
  <Pop title={['兑换', 'Trade', '교환']}>
    <row gap={20} width={WIDTH}>
      <ItemCell name="ndItem" />
      <column gap={4} width={TEXT}>
        <Txt name="txtName" as="rowTitle" width={TEXT} />
        <Txt name="txtDes" as="note" role="note" width={TEXT} />
      </column>
    </row>
    <row gap={8}>
      <Txt name="txtHave" as="label" />
      <Txt name="txtCount" as="label" />
    </row>
    <List name="vwShop" cell="common_exchange_unit" width={WIDTH} height={120} maxLength={500} />
    <Btn text={['其他途径', 'Other sources', '다른 획득처']} width={280} click="didClickGetWay" />
  </Pop>
)

const YOU_HAVE = 1001090
/** Items that can be given for others. */
const EXCHANGE_ITEMS = 10336
const ENOUGH = 1
const SHORT = 5

/** Lets the player use exchange items for an item that is needed somewhere. */
export class common_exchange_pop extends view_base {
  private readonly using = new Pending(this)
  private need = { id: 0, count: 0 }
  /** What the last request would spend. */
  private spent: ItemCount | undefined

  override initData(need?: { id: number; count: number }): void {
    if (need) this.need = need
  }

  override initWidget(): void {
    this.addStateLister(({ result }) => this.answered(!!result), 'MsgUseMapBagItemRsp')
    this.follow(this.fill)
  }

  private answered(used: boolean): void {
    if (used && this.spent) zqx.ViewMgr.showConsumeItemTips([this.spent])
    this.spent = undefined
    if (used) this.fill()
  }

  private fill(): void {
    const { getColorCfg, getConfigRealStr } = zqx.CodeBase
    const { id, count } = this.need
    const item = Config('item')?.[id]
    const txtName = this.part('txtName', Label)
    const txtCount = this.part('txtCount', Label)
    this.part('ndItem', common_itemicon_unit).setData({ id, btnBool: true })
    txtName.string = itemName(id)
    colorName(txtName, item?.quality)
    this.write('txtDes', item ? getConfigRealStr(item, 'describe') : '')

    const held = heldOf(id)
    this.write('txtHave', `${text(YOU_HAVE)}${itemName(id)}:`)
    txtCount.string = `${held}/${count}`
    getColorCfg(txtCount, held < count ? SHORT : ENOUGH)
    this.list('vwShop', common_exchange_unit).showItem(this.rows(Math.max(count - held, 1)))
  }

  private rows(needCount: number): ExchangeRow[] {
    const usable = configList(EXCHANGE_ITEMS).map(Number)
    const { mapBag = [] } = zqx.NewStore.getData('bagInfo')
    return mapBag
      .filter(({ id }) => usable.includes(id) && offers(id).some((each) => each.id === this.need.id))
      .map(({ id, uid = 0, count }) => ({
        id,
        count,
        needStone: this.need.id,
        needCount,
        use: (count, choice) => {
          const list = [{ id: uid, count, args: [`${choice}`] }]
          if (this.using.ask(Proto_MAP.Bag.MsgUseMapBagItemReq, { list })) this.spent = { id, count }
        },
      }))
  }

  didClickGetWay(): void {
    zqx.ViewMgr.showGetWay(this.need.id)
  }
}
