import { Btn, Buttons, CreatureCard, Pop, Rich } from '../../core/kit'
import { getValueColor, qualityColorId } from '../../mgrs/code_base/colors'
import { heldOf, itemName, refuseWithout } from '../../mgrs/code_base/items'
import { refuse, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { creatureOf } from './card_shops'
import type { CardOffer } from './godShop_item_unit'

export const layout = (
  <Pop width={576} title={['兑换精灵', 'A new companion', '정령 교환']}>
    <CreatureCard name="creature" />
    <Rich name="rtQuestion" width={496} align="center" />
    <Buttons>
      <Btn text={1001020} width={232} click="close" />
      <Btn text={['购买', 'Buy', '구매']} kind="gold" pays width={232} click="clickYes" />
    </Buttons>
  </Pop>
)

const QUESTION = 1003153
const SOLD = 1003204

/** Asks before a creature of a card shop is bought. */
export class godShop_buy_pop extends view_base {
  private offer!: CardOffer

  override initData(offer: CardOffer): void {
    this.offer = offer
  }

  override initWidget(): void {
    const { card, currency } = this.offer
    const id = creatureOf(card.cardId) ?? 0
    const { color } = getValueColor(qualityColorId(Config('item')?.[id]?.quality ?? 1))
    const name = `<color=#${color.replace('#', '')}>${itemName(id)}</color>`
    this.part('creature', CreatureCard).show(id)
    this.write('rtQuestion', text(QUESTION, `${itemName(currency)}*${card.cost}`, name))
  }

  clickYes(): void {
    const { card, shopId, currency } = this.offer
    this.close()
    if (!card.status) return refuse(SOLD)
    if (heldOf(currency) < card.cost) return refuseWithout(currency)
    zqx.Net.request(Proto_MAP.Activity.MsgGoodCardShopBugCardReq, { shopId, cardId: card.cardId })
  }
}
