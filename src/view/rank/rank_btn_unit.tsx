import { Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { lightSlot, Slot } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { skinAtlas } from '../../skin/atlas'
import type { Ranking } from './rankings'

export const layout = <Slot iconName="spIcon" label="txtName" click="didClick" />

/** The tab of a ranking list. */
export class rank_btn_unit extends BaseComponent {
  private clickBack: ((tab: this) => void) | undefined

  setData({ name, icon }: Ranking, clickBack: (tab: this) => void): void {
    this.clickBack = clickBack
    this.write('txtName', text(name))
    this.part('spIcon', Sprite).spriteFrame = skinAtlas.getSpriteFrame(icon)
  }

  didClick(): void {
    this.clickBack?.(this)
  }

  setShowSelected(selected: boolean): void {
    lightSlot(this.node, selected)
  }
}
