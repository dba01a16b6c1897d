import { CreatureCell, factsOf, levelText } from '../../../core/kit'
import type { BaseType } from '../../../protocol'

export const layout = CreatureCell.layout({})

interface Member {
  /** Its place, from 0. */
  id: number
  item: BaseType.CardInfo | undefined
  select: boolean
  click(place: number): void
}

/** A place of the team that fights in the underground city. */
export class undergroundCity_elvesBattle_unit extends CreatureCell {
  setData({ id, item, select, click }: Member): void {
    this.show(item, item && { level: levelText(factsOf(item)?.level), lit: select, tap: () => click(id) })
  }
}
