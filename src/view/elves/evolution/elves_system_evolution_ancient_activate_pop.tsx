import { Moment } from '../../../core/kit'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import { view_base } from '../../view_base'
import { rowOf } from '../skill/abilities'
import { AbilityNote } from '../steps/ability_note'
import { NewPower } from '../steps/new_power'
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
export class elves_system_evolution_ancient_activate_pop extends view_base {
  private uid = 0

  override initData(uid = 0): void {
    this.uid = uid
  }

  override initWidget(): void {
    this.part('moment', Moment).show(creatureOf(this.uid))
    this.part('note', AbilityNote).show(rowOf({ id: ANCIENT_SKILL }), `${ANCIENT_SKILL}`)
  }
}
