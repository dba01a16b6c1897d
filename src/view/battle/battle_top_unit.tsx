import { BaseComponent } from '../../core/component/base_component'
import { getCellHeadPath } from '../../core/component/picture_paths'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { CELL, CellFrame, Piece } from '../../core/kit'
import type { UnitRecord } from '../../entity/monster/battle_scene'
import { Config } from '../../tables'

const SIZE = 120

export const layout = (
  <node width={SIZE} height={SIZE}>
    <Piece name="ndLight" is="glow" width={230} height={230} />
    <CellFrame name="kzvBg" scale={SIZE / CELL} />
    <sprite name="spHead" y={2} width={104} height={104} />
    <sprite
      name="kzvSide"
      y={-SIZE / 2}
      scale={1.3}
      use={looks('skin/battle-side-own', 'skin/battle-side-foe')}
    />
  </node>
)

/** A head in the queue of turns. */
export class battle_top_unit extends BaseComponent {
  /** Its place in the queue; 0 is on turn. */
  index = 0

  setTopData({ id, realSide }: Pick<UnitRecord, 'id' | 'realSide'>, index: number): void {
    const card = Config('card')?.[id]
    if (!card) console.error(`There is no creature ${id} for the queue of turns`)
    this.index = index
    this.shown('ndLight', index === 0)
    this.part('kzvBg', SpriteList).index = card?.quality
    this.picture('spHead', getCellHeadPath(id))
    this.part('kzvSide', SpriteList).index = realSide - 1
  }
}
