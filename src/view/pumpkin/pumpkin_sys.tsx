import { zqx } from '../../zqx'
import { first } from './editions'
import { pumpkin_item_unit } from './pumpkin_item_unit'
import { PumpkinLayout, PumpkinPage } from './pumpkin_page'

export const layout = (
  <PumpkinLayout
    card="pumpkin_item_unit"
    host="bird-1"
    land="fest-field"
    title={['翻南瓜', 'Pumpkins', '호박 뒤집기']}
  />
)

const TIME_LEFT = 1003217

/** The first edition, which deals each level anew. */
export class pumpkin_sys extends PumpkinPage {
  protected readonly edition = first
  protected readonly card = pumpkin_item_unit
  protected readonly countdown = {
    text: TIME_LEFT,
    format: (seconds: number) => zqx.CodeBase.getTimeToChinese(seconds, true),
  }

  override initWidget(): void {
    this.addStateLister(({ curItemNum }) => {
      this.hearState()
      this.drawPrice(curItemNum)
    }, 'MsgMonkeyPumpkinInfoRsp')
    this.addStateLister(() => first.askInfo(), 'MsgSelBigPrizeRsp')
    // The login does not ask for this edition's state, and a card may have been turned unheard.
    this.addStateLister(() => first.askInfo(), 'NetReconnected')
    this.addStateLister(() => this.beginLevel(0), 'MsgNextLevelRsp')
    this.addStateLister(({ result }) => result && this.drawPrice(), 'MsgFlopCardRsp')
    super.initWidget()
  }
}
