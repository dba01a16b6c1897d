import { Label, type NodeRecord } from '#engine'
import { Btn, Pop, Showcase, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { common_item_unit, type ItemUnitRow } from '../item/common_item_unit'
import { view_base } from '../view_base'
import { type Piece, putOn } from './piece'

/** A window that offers a piece; `close` hears its close button. */
export const Offering = ({ close }: { close: string }): NodeRecord => (
  <Pop width={576} title={['更好的装备', 'Better gear!', '더 좋은 장비!']} close={close}>
    <Showcase width={496}>
      <prefab is="common_item_unit" name="ndItem" />
    </Showcase>
    <Txt name="txtName" as="popupTitle" width={496} align="center" overflow="shrink" />
    <Btn text={['穿戴', 'Equip', '장착']} kind="gold" click="didClickWear" />
  </Pop>
)

export const layout = <Offering close="skip" />

/** Seconds from the last piece that is put on to the window's end. */
const LINGER = 0.5

export interface GearOffer extends ItemUnitRow {
  item: Piece
  /** Hears that the window has ended on this offer. */
  close?: () => void
}

/** Offers new pieces for putting on, one after the other. */
export class item_getEquip_pop extends view_base {
  private offers: readonly GearOffer[] = []
  private at = 0

  override initData(offers: readonly GearOffer[] = []): void {
    this.offers = offers
  }

  override initWidget(): void {
    this.showOffer()
  }

  private showOffer(): void {
    const offer = this.offers[this.at]
    if (!offer) {
      this.close()
      return this.offers.at(-1)?.close?.()
    }
    this.part('ndItem', common_item_unit).setData(offer)
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), offer.item)
  }

  didClickWear(): void {
    const offer = this.offers[this.at]
    if (!offer) return
    putOn(offer.item)
    this.at += 1
    if (this.at < this.offers.length) this.showOffer()
    else this.delayFunction(() => this.showOffer(), LINGER)
  }

  skip(): void {
    this.clearAllDelayFunc()
    this.at += 1
    this.showOffer()
  }
}
