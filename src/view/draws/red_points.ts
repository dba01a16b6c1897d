import { perLogin } from '../../lib/per_login'
import { claimable, rowsHeld } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { friendDrawAffordable, hasFreeDraw } from './capsules/free_draws'

/** Whether a free draw waits in the senior pool; unknown until somebody has asked for it. */
const senior = perLogin(() => ({ waits: undefined as boolean | undefined }))

function seniorWaits(): boolean {
  if (senior.waits === undefined) zqx.Net.request(Proto_MAP.Activity.MsgSeniorDrawInfoReq)
  senior.waits ??= false
  return senior.waits
}

export const redPoints: RedPoints = {
  getGashaponPoint(_key, news) {
    if (news && 'bitRwd' in news) senior.waits = !!news.bitRwd && !!news.free
    return hasFreeDraw(zqx.NewStore.getData('DrawInfo')) || friendDrawAffordable() || seniorWaits()
  },
  getlimitTimeGodBeastRedPoint: claimable('DrawCardBeastRwdInfo', 'rwdStatus', { gate: rowsHeld(10368) }),
}
