import { rowOf } from '../skill/abilities'
import { AbilityNote } from '../steps/ability_note'
import { NewPower, new_power } from '../steps/new_power'
import { ANCIENT_SKILL } from './evolution_rules'

export const layout = (
  <NewPower
    title={['超远古觉醒', 'Ancient power!', '초고대 각성']}
    line={['远古的力量苏醒了', 'An ancient power stirs within it', '태고의 힘이 깨어났습니다']}
  >
    <AbilityNote name="note" />
  </NewPower>
)

/** Presents the skill that comes with the super-ancient form. */
export class elves_system_evolution_ancient_activate_pop extends new_power {
  override initWidget(): void {
    super.initWidget()
    this.part('note', AbilityNote).show(rowOf({ id: ANCIENT_SKILL }), `${ANCIENT_SKILL}`)
  }
}
