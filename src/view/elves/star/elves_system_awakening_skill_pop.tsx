import { Pop } from '../../../core/kit'
import { view_base } from '../../view_base'
import { AbilityNote, type Described } from '../steps/ability_note'

export const layout = (
  <Pop title={['下次觉醒解锁', 'Next awakening', '다음 각성']} width={576}>
    <AbilityNote name="note" />
  </Pop>
)

/** The skill or trait that the next awakening unlocks. */
export class elves_system_awakening_skill_pop extends view_base {
  private row: Described | undefined

  override initData(row: Described): void {
    this.row = row
  }

  override initWidget(): void {
    this.part('note', AbilityNote).show(this.row)
  }
}
