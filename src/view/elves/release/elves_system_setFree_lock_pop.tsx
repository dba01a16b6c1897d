import { Btn, Pop, Txt } from '../../../core/kit'
import { view_base } from '../../view_base'
import type { Creature } from '../creature_panel'
import { elves_system_setFree_unit } from './elves_system_setFree_unit'

export const layout = (
  <Pop title={['精灵已锁定', 'Locked', '잠긴 정령']} width={576} gap={16}>
    <prefab is="elves_system_setFree_unit" name="creature" />
    <Txt
      text={[
        '锁定的精灵不能放生。请先在精灵背包里解锁。',
        'A locked creature can’t be released. Unlock it in the roster first.',
        '잠긴 정령은 놓아줄 수 없습니다. 먼저 보관함에서 잠금을 해제하세요.',
      ]}
      width={480}
      align="center"
    />
    <Btn kind="gold" text={['知道了', 'Got it', '확인']} click="close" />
  </Pop>
)

/** Says why this creature stays. */
export class elves_system_setFree_lock_pop extends view_base {
  private creature: Creature | undefined

  override initData({ creature }: { creature: Creature }): void {
    this.creature = creature
  }

  override initWidget(): void {
    const { creature } = this
    if (creature) this.part('creature', elves_system_setFree_unit).initData(0, { creature, isLock: true })
  }
}
