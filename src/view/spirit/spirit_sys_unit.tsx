import { Sprite } from '#engine'
import { Slot } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { skinAtlas } from '../../skin/atlas'
import type { PieceName } from '../../skin/piece'
import { SlotTab } from '../common/slot_tab'

export const layout = <Slot iconName="spIcon" label="txtName" click="didClick" />

export interface SpiritTab {
  name: number
  icon: PieceName
  /** Its lower panel. */
  view?: 'spirit_prop_pop' | 'spirit_nourish_sys'
}

/** A tab of the older creature panel. */
export class spirit_sys_unit extends SlotTab<SpiritTab> {
  protected draw({ name, icon }: SpiritTab): void {
    this.caption(text(name))
    this.part('spIcon', Sprite).spriteFrame = skinAtlas.getSpriteFrame(icon)
  }
}
