import { CreatureCell } from '../../../core/kit'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import { lockOfSlot } from '../../../mgrs/code_base/teams'
import type { Creature } from '../../formation'

export const layout = CreatureCell.layout({ size: 92 })

/** A slot of the ladder's team. */
export class arena_elves_unit extends CreatureCell {
  initData(slot: number, member: Creature | undefined): void {
    this.show(creatureOf(member?.uid) ?? member, { locked: lockOfSlot(slot) })
  }
}
