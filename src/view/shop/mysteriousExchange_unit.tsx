import { BaseComponent } from '../../core/component/base_component'
import { Btn, BtnFace, CostCell, Piece, Rewards, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { heldOf } from '../../mgrs/code_base/items'
import { refuse, text } from '../../mgrs/code_base/say'
import type { MallRow } from '../../tables/rows/mall'
import { zqx } from '../../zqx'
import { openItem } from '../common/open_ways'
import { itemOf, priceOf } from './goods'

export const layout = (
  <Piece is="row" width={688} height={208}>
    <CostCell name="costItem" left={34} top={18} />
    <Rewards name="costDiamonds" size={100} named left={40} top={18} width={124} />
    <Piece is="stat-arrow" width={52} height={52} left={176} top={44} />
    <Rewards name="goods" size={100} named left={260} top={18} width={124} />
    <Txt
      name="txtLimit"
      as="label"
      role="note"
      right={20}
      top={42}
      width={200}
      align="center"
      overflow="shrink"
    />
    <Btn
      name="btnTrade"
      text={['兑换', 'Trade', '교환']}
      as="small"
      width={172}
      right={34}
      top={84}
      click="clickDH"
    />
  </Piece>
)

export interface Trade {
  row: MallRow
  /** `Infinity` without a limit. */
  left: number
  /** Of the shop, in the server's time. */
  start: number
  end: number
}

const CONFIRM_WAY = 232
const [TRADED, QUESTION] = [1003857, 1003858]
const [OVER, NONE_LEFT] = [1002068, 1001670]

/** One trade of the mystery event: what is given, and what it brings. */
export class mysteriousExchange_unit extends BaseComponent {
  readonly wide = true
  private trade: Trade | undefined

  initData(_index: number, trade: Trade): void {
    this.trade = trade
    const { row, left } = trade
    const { countlimit = 0 } = row
    const price = priceOf(row)
    const isDiamonds = price.id === DIAMONDS
    this.shown('costDiamonds', isDiamonds)
    this.shown('costItem', !isDiamonds)
    if (isDiamonds) this.part('costDiamonds', Rewards).show(price, openItem)
    else this.part('costItem', CostCell).show(price, openItem)
    this.part('goods', Rewards).show(itemOf(row), openItem)
    this.write('txtLimit', left < Infinity ? `${text(TRADED)}${countlimit - left}/${countlimit}` : '')
    this.part('btnTrade', BtnFace).show(left > 0 ? 'blue' : 'grey')
  }

  clickDH(): void {
    if (!this.trade) return
    const { row, left, start, end } = this.trade
    const { id: costId, count: cost } = priceOf(row)
    const now = zqx.CodeBase.getServTime()
    if (now <= start || now >= end) return refuse(OVER)
    if (left <= 0) return refuse(NONE_LEFT)
    zqx.CodeBase.openDesignatedUI(CONFIRM_WAY, {
      desc: QUESTION,
      id: row.itemModelId,
      costId,
      cost,
      show: heldOf(costId) < cost,
    })
  }
}
