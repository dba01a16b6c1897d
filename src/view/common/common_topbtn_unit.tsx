import { Button } from '../../core/component/button'
import { globals } from '../../global'
import { common_btn_base } from './common_btn_base'

export { layout } from './common_btn_base'

/** A tab of a card whose page needs a while: after a tap all such tabs rest. */
export class common_topbtn_unit extends common_btn_base {
  override didClickThisBtn(): void {
    if (globals.BtnToCd) return
    globals.BtnToCd = this.entry.btnCd ?? 0
    this.didClick()
  }

  override setSelect(selected: boolean): void {
    super.setSelect(selected)
    this.getComponent(Button)!.interactable = !selected
  }
}
