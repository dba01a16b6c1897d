import { CreatureCard, factsOf, type Offer } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'

const LEVEL = 1001493

export const layout = CreatureCard.layout({})

/** A creature that could go on a task. */
export class undergroundCity_elvesSelect_unit extends CreatureCard {
  initData(_index: number, { creature, marks }: Offer): void {
    this.show(creature, { ...marks(), level: text(LEVEL, factsOf(creature)?.level ?? 1) })
  }
}
