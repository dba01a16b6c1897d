import { BaseComponent } from '../../core/component/base_component'
import { CostBtn, Piece, Rewards, Stamp, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { offerMore } from '../common/afford'
import { FormerPrice } from '../recharge'
import type { Pack } from './offers'

export const layout = (
  <Piece is="row" width={688} height={144}>
    <Rewards name="rewards" size={96} left={20} right={270} centerY={3} />
    <column name="ndSale" right={18} centerY={2} gap={6}>
      <row name="ndFormer" gap={8}>
        <Txt text={1003881} as="label" role="note" />
        <FormerPrice name="txtFormer" />
      </row>
      <CostBtn name="btnBuy" text={['购买', 'Buy', '구매']} as="small" />
    </column>
    <Stamp name="ndBought" text={['已购买', 'Bought', '구매 완료']} right={60} centerY={2} />
  </Piece>
)

/** A pack at a lower price, to be bought once. */
export class holidayWelfare_gifts_view_item_unit extends BaseComponent {
  readonly wide = true

  initData(_index: number, { row, price, former, bought, buy }: Pack & { buy(): void }): void {
    this.part('rewards', Rewards).show(row.reward)
    this.part('rewards').opacity = bought ? 153 : 255
    this.write('txtFormer', former)
    this.shown('ndFormer', former > 0)
    this.part('btnBuy', CostBtn).show({ id: DIAMONDS, count: price }, buy, offerMore)
    this.shown('ndSale', !bought)
    this.shown('ndBought', bought)
  }
}
