import { zqx } from '../../../zqx'
import { GearCell } from '../gear_cell'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A kind in the catalogue was tapped. */
    elf_updateItem: { id: number }
  }
}

export const layout = GearCell.layout({ named: true, click: 'didClick' })

/** A kind of equipment in the catalogue. */
export class elf_equipment_atlas_item_unit extends GearCell {
  didClick(): void {
    zqx.NewStore.triggerDesignListener('elf_updateItem', this._data?.gear)
  }
}
