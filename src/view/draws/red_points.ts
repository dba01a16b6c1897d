import { perLogin } from '../../lib/per_login'
import { claimable, rowsHeld } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import {
  FREE_CAPSULE,
  FRIEND_CAPSULE,
  friendDrawAffordable,
  hasFreeDraw,
  normalIsLocked,
} from './capsules/free_draws'
import { NORMAL_DRAW } from './treasure'

type CapsuleNews = NonNullable<Parameters<NonNullable<RedPoints['getGashaponPoint']>>[1]>

/** Each event tells of one pool only, so a point that one has lit outlasts the others of the same second. */
const lit = perLogin(() => ({ at: 0, bySenior: undefined as boolean | undefined }))

const askSenior = () => zqx.Net.request(Proto_MAP.Activity.MsgSeniorDrawInfoReq)

/** While the free capsules are locked. */
function otherWaits(): boolean {
  if (lit.bySenior === undefined) askSenior()
  lit.bySenior ??= false
  return lit.bySenior || friendDrawAffordable()
}

function capsuleWaits(news: CapsuleNews): boolean {
  if ('bitRwd' in news) return !!lit.bySenior
  if ('data' in news) return friendDrawAffordable()
  // It comes every second, and must not put out the light of the other pools.
  if ('show' in news && news.actId === FREE_CAPSULE && normalIsLocked()) return otherWaits()
  if ('show' in news) return [FREE_CAPSULE, FRIEND_CAPSULE].includes(news.actId) && news.show
  if (news.actId !== NORMAL_DRAW) return false
  if (hasFreeDraw(news) || friendDrawAffordable()) return true
  askSenior()
  return false
}

export const redPoints: RedPoints = {
  getGashaponPoint(_key, news) {
    if (!news) return false
    if ('bitRwd' in news) lit.bySenior = !!news.bitRwd && !!news.free
    const now = zqx.CodeBase.getServTime()
    if (lit.at !== now && capsuleWaits(news)) lit.at = now
    return lit.at === now
  },
  getlimitTimeGodBeastRedPoint: claimable('DrawCardBeastRwdInfo', 'rwdStatus', { gate: rowsHeld(10368) }),
}
