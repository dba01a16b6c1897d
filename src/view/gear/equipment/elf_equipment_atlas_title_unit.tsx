import { ChipTab } from '../../../core/kit'
import { zqx } from '../../../zqx'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A tab of the catalogue was tapped, from 0. */
    elf_updateTitle: number
  }
}

export const layout = ChipTab.layout({})

/** A quality in the catalogue of equipment. */
export class elf_equipment_atlas_title_unit extends ChipTab {
  override didClick(): void {
    zqx.NewStore.triggerDesignListener('elf_updateTitle', this.index)
  }
}
