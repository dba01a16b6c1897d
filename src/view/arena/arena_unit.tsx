import { Sprite, SpriteState } from '#engine'
import { Piece, Slot } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { skinAtlas } from '../../skin/atlas'
import type { PieceName } from '../../skin/piece'
import { SlotTab } from '../common/slot_tab'

export const layout = (
  <Slot iconName="spIcon" label="txtName" click="didClick" width={180}>
    <Piece name="ndLock" is="lock" x={36} y={-2} scale={0.8} />
  </Slot>
)

export interface ArenaTab {
  name: number
  icon: PieceName
  isClose?: boolean
}

/** A tab at the foot of the arena. */
export class arena_unit extends SlotTab<ArenaTab> {
  protected draw({ name, icon, isClose }: ArenaTab): void {
    const sprite = this.part('spIcon', Sprite)
    sprite.spriteFrame = skinAtlas.getSpriteFrame(icon)
    sprite.setState(isClose ? SpriteState.grey : SpriteState.normal)
    this.shown('ndLock', isClose)
    this.caption(text(name))
  }
}
