import { perLogin } from '../../lib/per_login'
import { claimable, rowsHeld } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { friendDrawAffordable, hasFreeDraw } from './capsules/free_draws'

/** The store doesn't keep what is told of the senior pool. */
const senior = perLogin(() => ({ isFree: false }))

export const redPoints: RedPoints = {
  getGashaponPoint(_key, news) {
    if (news && 'bitRwd' in news) senior.isFree = !!news.bitRwd && !!news.free
    // A login asks for the other pools alone.
    else if (news && 'rwdList' in news) zqx.Net.request(Proto_MAP.Activity.MsgSeniorDrawInfoReq)
    return hasFreeDraw(zqx.NewStore.getData('DrawInfo')) || friendDrawAffordable() || senior.isFree
  },
  getlimitTimeGodBeastRedPoint: claimable('DrawCardBeastRwdInfo', 'rwdStatus', { gate: rowsHeld(10368) }),
}
