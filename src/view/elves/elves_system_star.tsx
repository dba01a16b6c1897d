import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'

export const layout = <sprite width={30} height={30} use={looks('skin/star-gold', 'skin/star-red')} />

/** A star of a creature; a red one stands for five. */
export class elves_system_star extends BaseComponent {
  initData(_position: number, { isRed }: { isRed: boolean }): void {
    this.getComponent(SpriteList)!.index = isRed
  }
}
