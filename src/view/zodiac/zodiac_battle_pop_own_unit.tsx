import { CreatureCell } from '../../core/kit'
import type { Creature } from '../formation'

export const layout = CreatureCell.layout({ size: 92 })

/** A slot of the trial's team. */
export class zodiac_battle_pop_own_unit extends CreatureCell {
  creature: Creature | undefined

  initData(_slot: number, { creature, health }: { creature: Creature | undefined; health: number }): void {
    this.creature = creature
    this.show(creature, { health })
  }
}
