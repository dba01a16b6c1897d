import { zqx } from '../../zqx'
import { openItem } from '../common/open_ways'
import { second } from './editions'
import { pumpkin_2_item_unit } from './pumpkin_2_item_unit'
import { PumpkinLayout, PumpkinPage } from './pumpkin_page'

export const layout = (
  <PumpkinLayout
    card="pumpkin_2_item_unit"
    priceClick="clickButton"
    host="moth"
    land="fest-snow"
    title={['南瓜再来', 'Pumpkins II', '다시 호박']}
  />
)

const TIME_LEFT = 1002075

/** The second edition, whose next level lies face down in place. */
export class pumpkin_2_sys extends PumpkinPage {
  protected readonly edition = second
  protected readonly card = pumpkin_2_item_unit
  protected readonly countdown = {
    text: TIME_LEFT,
    format: (seconds: number) => zqx.CodeBase.getSecondToByTimeString(seconds),
  }
  /** The positions of the cards that are turning over. */
  private readonly turning = new Set<number>()

  override initWidget(): void {
    this.addStateLister(() => this.hearState(), 'MsgGetActMonkeyPumpkin2MainDataRsp')
    this.addStateLister(() => this.drawBigPrize(), 'MsgUpdateMonkeyPumpkin2BigRwdRsp')
    this.addStateLister(() => this.drawPrice(), 'MsgUpdateMonkeyPumpkin2RwdListRsp')
    this.addStateLister(
      ({ bool, index }) => this.turning[bool ? 'add' : 'delete'](index),
      'pumpkin_2_updateAniState',
    )
    super.initWidget()
  }

  override clickNext(): void {
    if (!this.turning.size) super.clickNext()
  }

  clickButton(): void {
    const price = second.price()
    if (price) openItem({ id: price.id })
  }
}
