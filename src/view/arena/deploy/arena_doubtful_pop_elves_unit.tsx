import { BaseComponent } from '../../../core/component/base_component'
import { CreatureCell, factsOf, Kinds } from '../../../core/kit'
import type { Creature } from '../../formation'

export const layout = (
  <node width={92} height={92}>
    <CreatureCell name="head" size={92} />
    <Kinds name="kinds" size={26} left={2} bottom={4} />
  </node>
)

/** A slot of an arena team. */
export class arena_doubtful_pop_elves_unit extends BaseComponent {
  readonly head = this.part('head', CreatureCell)
  creature: Creature | undefined

  initData(_slot: number, { creature, isLock }: { creature: Creature | undefined; isLock: boolean }): void {
    this.creature = creature
    this.head.show(creature, { locked: isLock })
    this.part('kinds', Kinds).show(factsOf(creature)?.card.attribute)
  }
}
