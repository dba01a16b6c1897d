/*
 * Shows two guild pieces: the home tips stand in the layout as a prefab, while guild_out_pop is
 * opened by name through the view manager when its button is pressed.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Btn, signs } from '../../core/kit'
import { zqx } from '../../zqx'
import { Shelf, Specimens } from './shelf'

export const layout = (
  <Shelf>
    <Specimens of="guild_tips_home_unit">
      <prefab is="guild_tips_home_unit" />
    </Specimens>
    <Specimens of="guild_out_pop">
      <Btn text={signs('Open')} click="openWayOut" />
    </Specimens>
  </Shelf>
)

/** The pieces of the guild that nothing in the game opens. */
export class guild_shelf extends BaseComponent {
  openWayOut(): void {
    zqx.ViewMgr.showUI('guild_out_pop')
  }
}
