import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { amountsOf, Btn, BtnFace, Cost, ItemCell, Piece, Txt } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { refuse } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import type { Trade } from './offers'

export const layout = (
  <Piece is="row" width={688} height={136}>
    <ItemCell name="ndGoods" left={16} centerY={3} />
    <Txt name="txtName" as="rowTitle" left={136} right={196} top={22} height={36} overflow="shrink" />
    <row left={136} top={62} gap={24}>
      <Cost name="cost0" bare="page" />
      <Cost name="cost1" bare="page" />
    </row>
    <column right={18} centerY={2} gap={8}>
      <Txt name="txtTimes" as="note" role="note" />
      <Btn name="btnTrade" label="txtTrade" as="small" width={172} click="didClickTrade" />
    </column>
  </Piece>
)

const [TRADE, SOLD_OUT, TOO_FEW] = [1002131, 1003883, 1003859]

type Entry = Trade & { trade(): void }

/** Goods for one or two kinds of tokens, so many times. */
export class holidayWelfare_exchange_view_item_unit extends BaseComponent {
  readonly wide = true
  private entry: Entry | undefined

  initData(_index: number, entry: Entry): void {
    this.entry = entry
    const { row, costs, count, max, left, soldOut } = entry
    const [goods] = amountsOf(row.reward)
    const item = goods && Config('item')?.[goods.id]
    this.part('ndGoods', common_itemicon_unit).setData({ ...goods })
    this.write('txtName', '')
    if (item) zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), item)
    for (const at of [0, 1]) {
      this.shown(`cost${at}`, at < costs.length)
      this.part(`cost${at}`, Cost).show(costs[at])
    }
    this.write('txtTimes', left < Infinity ? `(${count}/${max})` : '')
    this.part('btnTrade', BtnFace).show(soldOut ? 'grey' : 'blue', soldOut ? SOLD_OUT : TRADE)
  }

  didClickTrade(): void {
    const { entry } = this
    if (!entry) return
    if (entry.soldOut) refuse(SOLD_OUT)
    else if (entry.costs.some(({ id, count }) => heldOf(id) < count)) refuse(TOO_FEW)
    else entry.trade()
  }
}
