import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { Balance, List, Purse, TimeLeft } from '../../core/kit'
import { tellPrice } from '../../mgrs/code_base/say'
import { type BaseType, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import type { MallRow } from '../../tables/rows/mall'
import { zqx } from '../../zqx'
import { priceOf } from '../shop'
import { pass_check_shop_view_item_unit } from './pass_check_shop_view_item_unit'
import { countDown, Kind, type PassPanel, passRows } from './season'
import type { Pass } from './waiting'

export const layout = (
  <node cover>
    <TimeLeft name="time" left={8} top={4} />
    <Purse name="tokens" currency={0} right={0} top={6} />
    <List
      name="goods"
      cell="pass_check_shop_view_item_unit"
      emptyIcon="icon-shop"
      ending={['本赛季的好物都在这里', 'That’s all for this season', '이번 시즌 상품은 여기까지예요']}
      columns={0}
      grow
      gap={10}
      left={0}
      right={0}
      top={64}
      bottom={0}
    />
  </node>
)

const TOKEN = 8147

/** Sells goods for the tokens that the levels give. */
export class pass_check_shop_view_unit extends BaseComponent implements PassPanel {
  private readonly buying = new Pending(this)
  private pass: Pass | undefined
  /** Purchases by goods, as replies have told them since the last answer. */
  private readonly bought = new Map<number, number>()
  private asked: MallRow | undefined

  override initWidget(): void {
    this.part('tokens', Balance).showCurrency(TOKEN)
    this.addStateLister(({ mall }) => this.sold(mall), 'MsgActPassCardGetGoodsRsp')
    this.addStateLister(({ list }) => {
      if (list.length === 1 && list[0]?.item.id === TOKEN)
        zqx.Net.request(Proto_MAP.Activity.MsgActPassCardDataReq)
    }, 'MsgMapBagItemDataUpdate')
  }

  updateView(pass: Pass): void {
    if (pass !== this.pass) this.bought.clear()
    this.pass = pass
    countDown(this.part('time', TimeLeft), zqx.CodeBase.getTimeDownStrAtSecond)
    this.draw()
  }

  private draw(): void {
    const goods = passRows(Kind.goods).flatMap(({ cond }) => {
      const row = Config('mall')?.[cond[1] ?? 0]
      const entry = row && this.pass?.mallList.find(({ pos }) => pos === row.id)
      return entry
        ? { row, bought: this.bought.get(row.id) ?? entry.value ?? 0, buy: () => this.buy(row) }
        : []
    })
    this.list('goods', pass_check_shop_view_item_unit).showItem(goods)
  }

  private buy(row: MallRow): void {
    if (this.buying.ask(Proto_MAP.Activity.MsgActPassCardGetGoodsReq, { mallId: row.itemModelId }))
      this.asked = row
  }

  /** The reply names its goods, so a refused one can't take another's. */
  private sold({ pos, value = 0 }: BaseType.IntAwdStatus): void {
    if (this.asked?.id === pos) {
      tellPrice(priceOf(this.asked))
      this.asked = undefined
    }
    this.bought.set(pos, value)
    this.draw()
  }
}
