import { BaseComponent } from '../../core/component/base_component'
import { Btn, signs } from '../../core/kit'
import { zqx } from '../../zqx'
import { Shelf, Specimens } from './shelf'

export const layout = (
  <Shelf>
    <Specimens of="spirit_uibase_sys: the older creature panel">
      <Btn text={signs('Open')} click="open" />
    </Specimens>
  </Shelf>
)

/** The way to a panel that nothing in the game opens. */
export class spirit_shelf extends BaseComponent {
  open(): void {
    zqx.ViewMgr.showUI('spirit_uibase_sys')
  }
}
