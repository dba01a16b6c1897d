import { CreatureCell, factsOf, levelText } from '../../../core/kit'
import type { BaseType } from '../../../protocol'

export const layout = CreatureCell.layout({ size: 124 })

/** A slot of a treasure-hunt task. */
export class undergroundCity_taskDescribe_unit extends CreatureCell {
  setData(creature: BaseType.CardInfo | undefined, tap: () => void): void {
    this.show(creature, { level: levelText(factsOf(creature)?.level), plus: true, tap })
  }
}
