import { BaseComponent } from '../../../core/component/base_component'
import { looks, SpriteList } from '../../../core/component/sprite_list'
import { type Amount, Txt } from '../../../core/kit'

export const layout = (
  <node width={150} height={44}>
    <sprite
      name="spIcon"
      left={0}
      width={38}
      height={38}
      use={looks('skin/cur-diamond', 'skin/cur-coin', 'skin/cur-arena')}
    />
    <Txt name="txtCount" as="count" left={44} />
  </node>
)

const ARENA_POINTS = 2

/** One of the things that the player's place earns. */
export class arena_unit_ladder_down_unit extends BaseComponent {
  initData(_index: number, { id, count }: Amount): void {
    this.part('spIcon', SpriteList).index = Math.min(id - 1, ARENA_POINTS)
    this.write('txtCount', count)
  }
}
