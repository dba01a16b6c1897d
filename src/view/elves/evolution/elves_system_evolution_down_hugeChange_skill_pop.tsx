import { Pop } from '../../../core/kit'
import { view_base } from '../../view_base'
import { rowOf } from '../skill/abilities'
import { AbilityNote } from '../steps/ability_note'

export const layout = (
  <Pop title={['巨化特性', 'Giant trait', '거대화 특성']} width={576}>
    <AbilityNote name="note" />
  </Pop>
)

export interface GiantTrait {
  icon?: string | undefined
  /** Its row of `cardcharacter`. */
  des?: number | undefined
}

/** The trait of a giant direction. */
export class elves_system_evolution_down_hugeChange_skill_pop extends view_base {
  private trait: GiantTrait = {}

  override initData(trait: GiantTrait): void {
    this.trait = trait
  }

  override initWidget(): void {
    const { icon, des = 0 } = this.trait
    this.part('note', AbilityNote).show(rowOf({ id: des, trait: true }), icon)
  }
}
