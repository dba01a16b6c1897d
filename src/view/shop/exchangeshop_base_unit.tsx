import { BaseComponent } from '../../core/component/base_component'
import { type Amount, Cost, Piece, Txt } from '../../core/kit'
import { inStock } from '../../mgrs/code_base/limits'
import { text } from '../../mgrs/code_base/say'
import type { MallRow } from '../../tables/rows/mall'
import { GoodsDetail } from './goods_detail'

export const layout = (
  <Piece is="row" width={608} height={152}>
    <GoodsDetail name="detail" left={16} right={190} centerY={2} />
    <Cost name="price" right={20} top={30} />
    <Txt name="txtBought" as="note" role="note" right={22} top={88} />
  </Piece>
)

export interface ExchangeRow {
  mallCfg: MallRow
  reward: Amount[]
  price: number
  buyCount: number
  showItemNum?: number
  nowTimes?: number
  width?: number
  actId?: number
}

const TRADED = 1003857

/** A goods of an exchange shop. */
export class exchangeshop_base_unit extends BaseComponent {
  initData(_index: number, { mallCfg, price, buyCount }: ExchangeRow): void {
    const { costtype: id, countlimit } = mallCfg
    this.part('detail', GoodsDetail).show(mallCfg)
    this.part('price', Cost).show({ id, count: price })
    this.write(
      'txtBought',
      `${text(TRADED)}${buyCount}${inStock(countlimit) < Infinity ? `/${countlimit}` : ''}`,
    )
  }
}
