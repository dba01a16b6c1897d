import { zqx } from '../../../zqx'
import type { Owned } from '../bags'
import { GearCell, type GearEntry } from '../gear_cell'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A piece is to be the material of a fuse. */
    elf_decomposeChoice_fuse: { cfg: Owned; uid: number }
  }
}

export const layout = GearCell.layout({ width: 120, height: 120, click: 'didClick' })

/** A piece that could be fused into another. */
export class elf_equipment_itemicon_fuse_unit extends GearCell<GearEntry & { gear: Owned }> {
  didClick(): void {
    const cfg = this._data?.gear
    if (cfg) zqx.NewStore.triggerDesignListener('elf_decomposeChoice_fuse', { cfg, uid: cfg.uid })
  }
}
