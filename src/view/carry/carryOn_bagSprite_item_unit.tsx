import { CreatureCard, type Offer } from '../../core/kit'

export const layout = CreatureCard.layout({})

/** A creature to inherit from. */
export class carryOn_bagSprite_item_unit extends CreatureCard {
  initData(_index: number, { creature, marks }: Offer): void {
    this.show(creature, marks())
  }
}
