import { loop } from '#engine'
import { Btn, Pop, Rewards, Rich, Showcase } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { heldOf } from '../../mgrs/code_base/items'
import { noteYes } from '../../mgrs/code_base/refusal'
import { refuse, text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { view_base } from '../view_base'

export const layout = (
  <Pop width={576} title={['每日特惠', 'Daily offer', '일일 특가']}>
    <Showcase width={496}>
      <Rewards name="goods" most={360} />
    </Showcase>
    <Rich name="rtQuestion" width={496} align="center" />
    <Btn name="btnYes" text={['购买', 'Buy', '구매']} kind="gold" pays click="didClickYes" />
  </Pop>
)

const QUESTION = 1002314
const TOO_FEW_DIAMONDS = 1001469

interface Offer {
  cost: number
  id: number
  buy?(id: number): void
}

/** Asks before a daily offer is bought. */
export class welfare_dailyPurchase_pop extends view_base {
  private offer: Offer = { cost: 0, id: 0 }
  private readonly askedAt = loop.time

  override initData(offer: Offer): void {
    this.offer = offer
  }

  override initWidget(): void {
    this.part('goods', Rewards).show(Config('mall')?.[this.offer.id]?.itemModelId)
    this.write('rtQuestion', text(QUESTION, this.offer.cost))
  }

  didClickYes(): void {
    const { cost, id, buy } = this.offer
    noteYes(this.askedAt)
    if (heldOf(DIAMONDS) < cost) refuse(TOO_FEW_DIAMONDS)
    else buy?.(id)
    this.close()
  }
}
