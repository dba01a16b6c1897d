/*
 * Draws one step of the route as an avatar, a crown or a small segment.
 */
import { BaseComponent } from '../../../core/component/base_component'
import { looks, SpriteList } from '../../../core/component/sprite_list'
import { Avatar, Piece } from '../../../core/kit'
import { roleData } from '../../../mgrs/code_base/role'

export const STEP = { width: 112, height: 72 }

export const layout = (
  <node {...STEP}>
    <node name="ndSegment">
      <sprite name="spSegment" width={44} height={44} use={looks('skin/radio-off', 'skin/tick')} />
    </node>
    <Avatar name="ndHere" size={68} />
    <Piece name="ndLeadOn" is="stat-arrow" x={42} width={26} height={26} />
    <Piece name="ndEnd" is="crown" width={56} height={56} />
  </node>
)

export interface Step {
  curMapId: number
  mapId: number
  index: number
  len: number
}

/** One map of the route: passed, the trainer's own, still ahead, or the last. */
export class varrowenIslands_copyProgress_unit extends BaseComponent {
  initData(_index: number, { curMapId, mapId, index, len }: Step): void {
    // Map ids are compared by size, so they have to grow along the route. With maps 11, 12 and 13
    // and the trainer on 12, the first step shows a tick, the second the avatar with an arrow, the
    // third the crown.
    const [here, ahead, last] = [curMapId === mapId, curMapId < mapId, index === len - 1]
    this.shown('ndHere', here)
    this.shown('ndLeadOn', here && !last)
    this.shown('ndEnd', ahead && last)
    this.shown('ndSegment', !here && !(ahead && last))
    // The index follows the order given to `looks`: 0 is the empty ring, 1 the tick.
    this.part('spSegment', SpriteList).index = ahead ? 0 : 1
    if (here) this.part('ndHere', Avatar).show({ head: roleData().head })
  }
}
