import { Sprite } from '#engine'
import { Slot } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { skinAtlas } from '../../../skin/atlas'
import type { PieceName } from '../../../skin/piece'
import { SlotTab } from '../../common/slot_tab'

export const layout = <Slot width={224} iconName="spIcon" label="txtName" click="didClick" />

const ICONS: PieceName[] = ['icon-event', 'icon-rank', 'icon-shop']

/** A tab of the big wheel; its entry is the id of its name. */
export class bigTurntable_btn_unit extends SlotTab<number> {
  override initWidget(): void {
    this.addStateLister((shown) => this.setSelect(shown === this.index), 'bigTurnt_updateSelect')
  }

  protected draw(name: number): void {
    this.caption(text(name))
    this.part('spIcon', Sprite).spriteFrame = skinAtlas.getSpriteFrame(ICONS[this.index]!)
  }
}
