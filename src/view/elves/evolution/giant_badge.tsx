import { type NodeProps, type NodeRecord, Sprite } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Strip, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { skinAtlas } from '../../../skin/atlas'
import { DIRECTIONS } from './giant_directions'

/** The level in each of the three directions. */
const GIANT_LEVELS = 1001914
const NO_GIANT = 1001917

/** The direction and level of a creature's giant form. */
export class GiantBadge extends BaseComponent {
  static layout = (props: NodeProps): NodeRecord => (
    <Strip is="pill" height={38} gap={6} padding={{ left: 8, right: 16 }} {...props}>
      <sprite name="spGiant" width={28} height={28} />
      <Txt name="txtGiant" as="badge" dark />
    </Strip>
  )

  show(direction: number, level: number): void {
    const look = DIRECTIONS[direction - 1]
    this.part('spGiant', Sprite).spriteFrame = skinAtlas.getSpriteFrame(look?.sign ?? 'star-empty')
    this.write('txtGiant', look ? text(GIANT_LEVELS + direction - 1, level) : text(NO_GIANT))
  }
}
