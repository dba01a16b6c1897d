import { CreatureCard, factsOf } from '../../core/kit'
import type { BaseType } from '../../protocol'

export const layout = CreatureCard.layout({})

const EVOLUTION_AT = 5

/** A member of the battle team that the sign-up shows. */
export class union_sprit_unit extends CreatureCard {
  initData(_index: number, creature: BaseType.CardInfo): void {
    const evolved = creature.cultureAttr[EVOLUTION_AT]?.value
    this.show(creature, { powered: true, graded: true })
    if (evolved) this.write('name', `${factsOf(creature.id)?.name ?? ''}+${evolved}`)
  }
}
