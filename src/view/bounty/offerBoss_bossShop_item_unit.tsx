import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { CostBtn, ItemCell, Piece, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { leftOf } from '../../mgrs/code_base/stock'
import type { Mall } from '../../protocol'
import type { MallRow } from '../../tables/rows/mall'
import { zqx } from '../../zqx'
import { openItem } from '../common/open_ways'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { itemOf, priceOf } from '../shop'

export const layout = (
  <Piece is="row" width={624} height={124}>
    <ItemCell name="item" x={-250} y={3} scale={0.9} />
    <Txt name="txtName" as="rowTitle" left={124} top={22} width={250} height={36} overflow="shrink" />
    <Txt name="txtLeft" as="note" role="note" left={124} top={66} />
    <CostBtn name="btnBuy" as="small" width={220} text={['购买', 'Buy', '구매']} right={16} centerY={0} />
  </Piece>
)

export interface Good {
  mall_item: MallRow
  mallList: Mall.ShopData['list'][number]
  buy(good: Good): void
}

const LEFT = 1002886

/** A good of the bounty's shop. */
export class offerBoss_bossShop_item_unit extends BaseComponent {
  private good: Good | undefined

  initData(_index: number, good: Good): void {
    this.good = good
    const { mall_item: row, mallList } = good
    const left = leftOf(mallList)
    const item = itemOf(row) ?? { id: 0, count: 0 }
    const button = this.part('btnBuy', CostBtn)
    const buy = () => this.clickYes()
    this.part('item', common_itemicon_unit).setData({
      ...item,
      isShowSymbol: true,
      click: () => openItem(item),
    })
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), item)
    this.write('txtLeft', left < Infinity ? text(LEFT) + left : '')
    button.show(priceOf(row), buy, buy)
    button.face.show(left > 0 ? 'blue' : 'grey')
  }

  clickYes(): void {
    this.good?.buy(this.good)
  }
}
