import { zqx } from '../../../zqx'
import type { Owned } from '../bags'
import { GearCell } from '../gear_cell'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A piece is to be kept. */
    elf_decomposeChoice: { uid: number; show: false }
  }
}

export const layout = GearCell.layout({ named: true, click: 'didClick' })

/** A piece that is about to be decomposed. */
export class elf_equipment_itemicon_decompose_unit extends GearCell<{ gear: Owned }> {
  didClick(): void {
    if (this._data)
      zqx.NewStore.triggerDesignListener('elf_decomposeChoice', { uid: this._data.gear.uid, show: false })
  }
}
