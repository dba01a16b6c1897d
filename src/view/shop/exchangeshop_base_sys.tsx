import { amountsOf, List, Pop } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { type ExchangeRow, exchangeshop_base_unit } from './exchangeshop_base_unit'
import { rowsOfShop } from './goods'

export const layout = (
  <Pop width={688} title={['兑换商店', 'Exchange', '교환 상점']}>
    <List name="goods" cell="exchangeshop_base_unit" width={608} height={720} gap={8} emptyIcon="icon-shop" />
  </Pop>
)

/** The base of an exchange shop: the goods of one type, with how often each was bought. */
export class exchangeshop_base_sys extends view_base {
  protected _selectType = 0
  /** What a shop tells all of its cells. */
  protected shared: Pick<ExchangeRow, 'showItemNum' | 'nowTimes' | 'width' | 'actId'> = {}

  /** A shop that extends it has its own type; the gallery names one. */
  override initData({ type = this._selectType }: { type?: number } = {}): void {
    this._selectType = type
  }

  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    const { list: bought = [] } = zqx.NewStore.getData('MallInfo')
    const rows = rowsOfShop(this._selectType).sort((a, b) => (a.index ?? 0) - (b.index ?? 0))
    if (!rows.length) return console.error('没有刷出商品', this._selectType)
    this.list('goods', exchangeshop_base_unit).showItem(
      rows.map((mallCfg) => ({
        ...this.shared,
        mallCfg,
        reward: amountsOf(mallCfg.itemModelId),
        price: mallCfg.cost ?? 0,
        buyCount: bought.find(({ id }) => id === mallCfg.id)?.count ?? 0,
      })),
    )
  }
}
