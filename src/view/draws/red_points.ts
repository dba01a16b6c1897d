import { perLogin } from '../../lib/per_login'
import { claimable, rowsHeld } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { FREE_CAPSULE, FRIEND_CAPSULE, friendDrawAffordable, hasFreeDraw } from './capsules/free_draws'
import { NORMAL_DRAW } from './treasure'

type CapsuleNews = NonNullable<Parameters<NonNullable<RedPoints['getGashaponPoint']>>[1]>

/** Each event tells of one pool only, so a point that one has lit outlasts the others of the same second. */
const lit = perLogin(() => ({ at: 0 }))

function capsuleWaits(news: CapsuleNews): boolean {
  if ('bitRwd' in news) return !!news.bitRwd && !!news.free
  if ('data' in news) return friendDrawAffordable()
  if ('show' in news) return [FREE_CAPSULE, FRIEND_CAPSULE].includes(news.actId) && news.show
  if (news.actId !== NORMAL_DRAW) return false
  if (hasFreeDraw(news) || friendDrawAffordable()) return true
  zqx.Net.request(Proto_MAP.Activity.MsgSeniorDrawInfoReq)
  return false
}

export const redPoints: RedPoints = {
  getGashaponPoint(_key, news) {
    if (!news) return false
    const now = zqx.CodeBase.getServTime()
    if (lit.at !== now && capsuleWaits(news)) lit.at = now
    return lit.at === now
  },
  getlimitTimeGodBeastRedPoint: claimable('DrawCardBeastRwdInfo', 'rwdStatus', { gate: rowsHeld(10368) }),
}
