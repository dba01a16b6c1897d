import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { type Amount, Balance, Banner, List, Purse, TimeLeft } from '../../core/kit'
import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { heldOf } from '../../mgrs/code_base/items'
import { refuse, tellPrice } from '../../mgrs/code_base/say'
import { leftOf } from '../../mgrs/code_base/stock'
import { askWatchedShops } from '../../mgrs/code_base/watched_shops'
import { type Mall, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { priceOf } from '../shop'
import { BOUNTY, SHOP, showDates } from './bounty'
import { type Good, offerBoss_bossShop_item_unit } from './offerBoss_bossShop_item_unit'

const MONEY = 8162

export const layout = (
  <node width={624} height={800}>
    <Banner
      wash="stone"
      hero="chest-6"
      things={[MONEY]}
      title={['赏金商店', 'Bounty shop', '현상금 상점']}
      top={0}
      height={184}
    >
      <Purse name="money" currency={0} decimals={0} left={38} bottom={28} />
    </Banner>
    <TimeLeft name="dates" bare="page" centerX={0} top={184} />
    <List
      name="goods"
      cell="offerBoss_bossShop_item_unit"
      left={0}
      right={0}
      top={234}
      bottom={0}
      gap={8}
      emptyIcon="icon-shop"
    />
  </node>
)

const GOODS_ROWS = 3
const DATES = 1001666
const [NONE_LEFT, TOO_POOR] = [1001670, 1003890]

/** What the bounty's own money buys. */
export class offerBoss_bossShop_unit extends BaseComponent {
  private readonly buying = new Pending(this, (how) => {
    if (how !== 'answered') this.spent = undefined
  })
  private spent: Amount | undefined

  override initWidget(): void {
    showDates(this.part('dates', TimeLeft), DATES)
    this.addStateLister(({ shop }) => shop?.type === SHOP && this.draw(shop), 'MsgMallBuyInfoRsp')
    this.addStateLister(({ shop }) => shop?.type === SHOP && this.bought(shop), 'MsgBuyMallItemRsp')
    this.nowAndAt(this.ask, 'UpdateActData', 'NetReconnected')
  }

  updateShow(): void {
    this.part('money', Balance).showCurrency(MONEY)
  }

  private ask(): void {
    if (rowsOfKind(BOUNTY, GOODS_ROWS).length)
      zqx.Net.request(Proto_MAP.Mall.MsgMallBuyInfoReq, { type: SHOP })
  }

  private draw({ list }: Mall.ShopData): void {
    const buy = (good: Good) => this.buy(good)
    const goods = rowsOfKind(BOUNTY, GOODS_ROWS).flatMap(({ cond }) => {
      const mall_item = Config('mall')?.[Number(cond[1])]
      if (mall_item?.type !== SHOP) return []
      return list.filter(({ id }) => id === mall_item.id).map((mallList) => ({ mall_item, mallList, buy }))
    })
    this.list('goods', offerBoss_bossShop_item_unit).showItem(goods)
  }

  private buy({ mall_item: row, mallList }: Good): void {
    const price = priceOf(row)
    if (this.buying.waiting) return
    if (!leftOf(mallList)) return refuse(NONE_LEFT)
    if (heldOf(price.id) < price.count) return refuse(TOO_POOR)
    this.buying.ask(Proto_MAP.Mall.MsgBuyMallItemReq, { id: row.itemModelId, count: 1, actId: BOUNTY })
    this.spent = price
  }

  private bought(shop: Mall.ShopData): void {
    tellPrice(this.spent)
    this.spent = undefined
    this.draw(shop)
    askWatchedShops()
  }
}
