/*
 * Gives common_hatch_sys a button of its own, which opens it by name through the view manager.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Btn, signs } from '../../core/kit'
import { zqx } from '../../zqx'
import { Shelf, Specimens } from './shelf'

export const layout = (
  <Shelf>
    <Specimens of="common_hatch_sys">
      <Btn text={signs('Open')} click="openHatchery" />
    </Specimens>
  </Shelf>
)

/** The draw that nothing in the game opens. */
export class draws_shelf extends BaseComponent {
  openHatchery(): void {
    zqx.ViewMgr.showUI('common_hatch_sys')
  }
}
