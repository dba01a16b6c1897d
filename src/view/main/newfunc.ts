import { BaseComponent } from '../../core/component/base_component'
import { zqx } from '../../zqx'

/** Notices when announced functions have opened for the player. */
export class newfunc extends BaseComponent {
  private before = this.openNow()
  private now = this.before

  override initWidget(): void {
    const look = () => {
      this.now = this.openNow()
    }
    this.addStateLister(look, 'MsgRoleAttrUpdate')
    this.addStateLister(look, 'MsgMainPassLvUpdate')
    this.addStateLister(look, 'MsgUpdateOneCardDataRsp')
  }

  /** Called while no view is open. */
  timeNewFuncChange(): void {
    if (this.now.length <= this.before.length) return
    const opened = this.now.filter((id) => !this.before.includes(id))
    this.before = this.now
    console.log('新开启功能', opened)
  }

  private openNow(): number[] {
    return zqx.DataMgr.getDataInst('MainBtn').getFuncHaveOpen()
  }
}
