import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { amountsOf, CostBtn, Piece, Stamp, Txt } from '../../core/kit'
import { itemName, refuseWithout } from '../../mgrs/code_base/items'
import { inStock } from '../../mgrs/code_base/limits'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import type { MallRow } from '../../tables/rows/mall'
import { zqx } from '../../zqx'
import { colorName } from '../item/item_face'
import { priceOf } from '../shop'
import { pass_check_item_unit } from './pass_check_item_unit'

const line = { width: 194, align: 'center', overflow: 'shrink' } as const

export const layout = (
  <Piece is="card" width={222} height={282}>
    <node name="ndGoods">
      <prefab name="item" is="pass_check_item_unit" y={70} />
      <Txt name="txtName" as="label" y={-2} {...line} />
      <Txt name="txtLimit" as="note" role="note" y={-32} {...line} />
    </node>
    <CostBtn name="btnBuy" text={['购买', 'Buy', '구매']} as="small" width={198} y={-88} />
    <Stamp name="ndSoldOut" text={1002292} y={-86} scale={0.9} />
  </Piece>
)

export interface PassGoods {
  row: MallRow
  bought: number
  buy(): void
}

/** A goods of the pass's shop. */
export class pass_check_shop_view_item_unit extends BaseComponent {
  initData(_index: number, { row, bought, buy }: PassGoods): void {
    const [goods] = amountsOf(row.itemModelId)
    const left = inStock(row.countlimit, bought)
    this.part('item', pass_check_item_unit).setData({
      id: goods?.id,
      count: `x${row.num ?? goods?.count ?? 1}`,
    })
    this.write('txtName', goods && itemName(goods.id))
    colorName(this.part('txtName', Label), Config('item')?.[goods?.id ?? 0]?.quality ?? 1)
    this.write('txtLimit', left < Infinity ? text(1002886) + left : '')
    this.part('btnBuy', CostBtn).show(priceOf(row), buy, (missing) => {
      // Only a currency has a prompt that leads to more of it.
      zqx.CodeBase.priceEnough({ ...missing, showpop: true })
      refuseWithout(missing.id)
    })
    this.shown('btnBuy', left > 0)
    this.shown('ndSoldOut', left === 0)
    this.part('ndGoods').opacity = left ? 255 : 153
  }
}
