/*
 * Draws one ranking as a tab: the text with the id `name` becomes the caption, and `icon` picks
 * the frame that the sprite takes from the skin atlas.
 */
import { Sprite } from '#engine'
import { Slot } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { skinAtlas } from '../../skin/atlas'
import { SlotTab } from '../common/slot_tab'
import type { Ranking } from './rankings'

export const layout = <Slot iconName="spIcon" label="txtName" click="didClick" />

/** The tab of a ranking list. */
export class rank_btn_unit extends SlotTab<Ranking> {
  protected draw({ name, icon }: Ranking): void {
    this.caption(text(name))
    this.part('spIcon', Sprite).spriteFrame = skinAtlas.getSpriteFrame(icon)
  }
}
