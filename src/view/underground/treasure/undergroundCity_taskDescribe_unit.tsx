import { CreatureCell, factsOf } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import type { BaseType } from '../../../protocol'

const LEVEL = 1001195

export const layout = CreatureCell.layout({ size: 124 })

/** A slot of a treasure-hunt task. */
export class undergroundCity_taskDescribe_unit extends CreatureCell {
  setData(creature: BaseType.CardInfo | undefined, tap: () => void): void {
    const facts = factsOf(creature)
    this.show(creature, { level: facts && text(LEVEL) + facts.level, plus: true, tap })
  }
}
