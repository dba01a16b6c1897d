import { Portal, PortalFace } from '../../entity/portal'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'

export const layout = <PortalFace text={['下一层', 'Next floor', '다음 층']} />

/** Leads down to the next floor. */
export class undergroundCity_portalAni_unit extends Portal {
  protected arrived(): void {
    zqx.Net.request(Proto_MAP.Dungeons.MsgGetDungeonsInfoReq)
  }
}
