import { CreatureCell } from '../../core/kit'
import type { TeamSlot } from './spirit_team'

export const layout = CreatureCell.layout({})

/** A slot of the older panel's team. */
export class spiri_item extends CreatureCell {
  setData({ data, isLock }: TeamSlot, isSelect: boolean): void {
    this.show(data, { locked: isLock && !data, lit: isSelect })
  }
}
