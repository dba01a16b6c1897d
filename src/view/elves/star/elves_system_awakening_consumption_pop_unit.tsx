import { CreatureCard, type Offer } from '../../../core/kit'

export const layout = CreatureCard.layout({})

/** A creature with its grade, or a card, that a step could use up. */
export class elves_system_awakening_consumption_pop_unit extends CreatureCard {
  initData(_index: number, { creature, marks }: Offer): void {
    this.show(creature, { ...marks(), graded: true })
  }
}
