import { CreatureCell, factsOf, Kinds } from '../../../core/kit'
import type { Creature } from '../../formation'

export const layout = CreatureCell.layout({
  size: 92,
  children: <Kinds name="kinds" size={26} left={2} bottom={4} />,
})

/** A slot of an arena team. */
export class arena_doubtful_pop_elves_unit extends CreatureCell {
  creature: Creature | undefined

  initData(_slot: number, { creature, isLock }: { creature: Creature | undefined; isLock: boolean }): void {
    this.creature = creature
    this.show(creature, { locked: isLock })
    this.part('kinds', Kinds).show(factsOf(creature)?.card.attribute)
  }
}
