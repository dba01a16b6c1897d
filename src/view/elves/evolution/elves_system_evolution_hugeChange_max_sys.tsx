import { Moment } from '../../../core/kit'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import { AbilityNote } from '../steps/ability_note'
import { NewPower } from '../steps/new_power'
import {
  elves_system_evolution_down_hugeChange_skill_pop,
  type GiantTrait,
} from './elves_system_evolution_down_hugeChange_skill_pop'

export const layout = (
  <NewPower
    title={['巨化满级', 'A true giant!', '거대화 최고 레벨']}
    line={['解锁了巨化特性', 'Its giant trait is now active', '거대화 특성을 얻었습니다']}
  >
    <AbilityNote name="note" />
  </NewPower>
)

/** Presents the trait that a creature wins at the last giant level. */
export class elves_system_evolution_hugeChange_max_sys extends elves_system_evolution_down_hugeChange_skill_pop {
  private uid = 0

  override initData({ uid = 0, ...trait }: GiantTrait & { uid?: number }): void {
    super.initData(trait)
    this.uid = uid
  }

  override initWidget(): void {
    super.initWidget()
    this.part('moment', Moment).show(creatureOf(this.uid))
  }
}
