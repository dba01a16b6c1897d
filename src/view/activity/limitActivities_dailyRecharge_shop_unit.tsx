import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { type Amount, Btn, BtnFace, ItemCell, Piece, Txt, type Words, worded } from '../../core/kit'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'

export const layout = (
  <Piece is="row" width={688} height={136}>
    <ItemCell name="ndGoods" left={16} centerY={3} />
    <Txt name="txtName" as="rowTitle" left={136} right={196} top={24} height={36} overflow="shrink" />
    <row left={136} top={66} height={40} gap={8}>
      <sprite name="spPoints" width={40} height={40} />
      <Txt name="txtPrice" as="count" size={26} />
    </row>
    <column right={18} centerY={2} gap={8}>
      <Txt name="txtStock" as="note" role="note" />
      <Btn name="btnGet" label="txtGet" as="small" pays width={172} click="didClickGet" />
    </column>
  </Piece>
)

/** Something that an event sells for its points. */
export interface Offer {
  goods: Amount | undefined
  /** The points: an item's id, or the name of an item picture. */
  points: number | string
  price: string | number
  affordable: boolean
  /** How many were taken, or are left. */
  stock?: string
  soldOut?: boolean
  /** Also hears a tap that has to be refused. */
  buy(): void
}

const TRADE: Words = ['兑换', 'Trade', '교환']

/** The row of every exchange among the events. */
export class limitActivities_dailyRecharge_shop_unit extends BaseComponent {
  readonly wide = true
  private offer: Offer | undefined

  initData(_index: number, offer: Offer): void {
    this.offer = offer
    const { goods, points, price, affordable, stock, soldOut } = offer
    const item = goods && Config('item')?.[goods.id]
    const count = goods?.count && zqx.CodeBase.formatNumToBig(goods.count)
    this.part('ndGoods', common_itemicon_unit).setData({ ...goods, count })
    this.write('txtName', '')
    if (item) zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), item)
    this.picture('spPoints', getRewardPath(points))
    this.write('txtPrice', price)
    this.part('txtPrice').color = textColor.onPage[affordable ? 'enough' : 'short']
    this.shown('txtStock', !!stock)
    this.write('txtStock', stock)
    this.shown('btnGet', !!item)
    this.part('btnGet', BtnFace).show(soldOut ? 'grey' : 'blue', worded(soldOut ? 1002292 : TRADE))
  }

  didClickGet(): void {
    this.offer?.buy()
  }
}
