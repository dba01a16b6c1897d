import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getSignPath } from '../../core/component/picture_paths'
import { Cost, Piece, Plinth, pressable, Stamp, Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import type { Activity } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { colorName } from '../item/item_face'
import { creatureOf } from './card_shops'

const SOLD = 1002292

export const layout = (
  <node width={296} height={304} use={pressable('clickBuy')}>
    <Plinth name="plinth" size={204} y={-28} />
    <node name="ndOffer">
      <sprite name="spGrade" x={-104} y={96} width={98} height={56} />
      <Piece is="row" width={232} height={100} y={-102}>
        <Txt name="txtName" as="label" y={23} width={200} align="center" overflow="shrink" />
        <Cost name="price" bare="page" y={-14} />
      </Piece>
      <Stamp name="ndSold" text={SOLD} y={10} />
    </node>
  </node>
)

export interface CardOffer {
  card: Activity.GoodCardShopCard
  shopId: number
  currency: number
}

const BUY_WAY = 186

/** A place in a card shop, with the creature that is sold there. */
export class godShop_item_unit extends BaseComponent {
  private offer: CardOffer | undefined

  show(offer: CardOffer | undefined): void {
    const id = offer && creatureOf(offer.card.cardId)
    const species = id && Config('card')?.[id]
    this.offer = species ? offer : undefined
    this.part('plinth', Plinth).show(species ? id : undefined)
    this.shown('ndOffer', !!species)
    if (!species) return
    const { card, currency } = offer
    this.picture('spGrade', getSignPath(`pingji/${species.assess}`))
    this.write('txtName', itemName(id))
    colorName(this.part('txtName', Label), Config('item')?.[id]?.quality)
    this.part('price', Cost).show({ id: currency, count: card.cost })
    this.shown('ndSold', !card.status)
    this.part('plinth').opacity = card.status ? 255 : 153
  }

  clickBuy(): void {
    if (this.offer) zqx.CodeBase.openDesignatedUI(BUY_WAY, { ...this.offer })
  }
}
