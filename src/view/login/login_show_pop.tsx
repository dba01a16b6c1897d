import { RichText } from '#engine'
import { Pop, Rich } from '../../core/kit'
import { lang } from '../../global'
import type { Server } from '../../mgrs/login_mgr/navigation'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <Pop width={576} title={['服务器', 'Servers', '서버']} close="closeNotice" fields={{ switch: false }}>
    <Rich name="rtDescribe" width={480} align="center" />
  </Pop>
)

/** Tells when a server opens, or that it is being repaired. */
export class login_show_pop extends view_base {
  private readonly rtDescribe = this.part('rtDescribe', RichText)

  getShowPOPData({ name, state }: Server): void {
    const { Mo, D, H, Mi } = zqx.CodeBase.getDateByTimeStamp(state)
    const { WillStart, MONTH, DAY, OpenService } = lang
    this.rtDescribe.string = `${name}${WillStart} ${Mo}${MONTH}${D}${DAY} ${H}:${Mi} ${OpenService}`
  }

  getShowPOPWeiHu(): void {
    this.rtDescribe.string = lang.WeiHu
  }

  closeNotice(): void {
    this.close()
    zqx.ViewMgr.closeUI('login_reconnect_pop')
  }
}
