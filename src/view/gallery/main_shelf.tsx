import { component } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { BtnShow } from '../../core/component/btn_show'
import { Btn, signs, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { main_gettips_unit } from '../main'
import { Shelf, Specimens } from './shelf'

const [SHOP, EVENTS, NO_BUTTON] = [1009, 1026, 999]

export const layout = (
  <Shelf>
    <Specimens of="main_gettips_unit: gains in words">
      <node width={600} height={280}>
        <prefab is="main_gettips_unit" name="gains" />
      </node>
      <Btn text={signs('Gain')} click="gain" />
    </Specimens>
    <Specimens of="The older main screen (reload to leave it)">
      <Btn text={signs('Scene')} click="openScene" />
      <Btn text={signs('Strips')} click="openStrips" />
      <Btn text={signs('Gathered')} click="openGathered" />
    </Specimens>
    <Specimens of="BtnShow: of two lines one has no button">
      <Txt text={signs('The shop exists')} use={component(BtnShow, { btnId: SHOP })} />
      <Txt text={signs('Button 999 exists')} use={component(BtnShow, { btnId: NO_BUTTON })} />
    </Specimens>
  </Shelf>
)

/** The ways to those parts of the main screen that nothing in the game opens. */
export class main_shelf extends BaseComponent {
  gain(): void {
    this.part('gains', main_gettips_unit).setData({
      items: [{ id: 2, count: 500 }, { id: 1 }, { id: 2, count: 20 }],
    })
  }
  openScene(): void {
    zqx.ViewMgr.showUI('main_scene_sys', null, 0, undefined, false, false, true)
  }
  openStrips(): void {
    zqx.ViewMgr.closeUI('kit_gallery')
    zqx.CodeBase.getMainSys()?.showOrHideAllBtn(false)
    zqx.ViewMgr.showUI('main_btns_sys')
  }
  openGathered(): void {
    zqx.ViewMgr.showUI('act_actbtns_sys', null, 0, { btnId: EVENTS })
  }
}
