import type { BaseComponent } from '../../../core/component/base_component'
import { perLogin } from '../../../lib/per_login'
import { getStorageInfo, setStorageInfo } from '../../../mgrs/code_base/storage'
import type { Sent } from '../../../mgrs/requests'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'

/** On the device: the prize of a spin may not be claimed yet. */
const UNCLAIMED = 'fateSpin'

export const noteSpin = (unclaimed = true) => setStorageInfo(UNCLAIMED, unclaimed)

/** It has no answer. */
const lastClaim = perLogin((): { sent?: Sent | undefined } => ({}))

/** Takes the prize of the last spin, unless that was done. */
export function claim(): void {
  if (!getStorageInfo(UNCLAIMED)) return
  lastClaim.sent = zqx.Net.request(Proto_MAP.Dungeons.MsgGetFateRingReq)
  noteSpin(!lastClaim.sent)
}

/** A prize outlives its wheel, the connection and the page. For a view that outlasts the wheel. */
export function claimLeftovers(owner: BaseComponent): void {
  claim()
  owner.addStateLister(() => {
    if (lastClaim.sent?.fate === 'lost') noteSpin()
    claim()
  }, 'NetReconnected')
  owner.addStateLister(() => {
    if (!zqx.ViewMgr.isUIShow('undergroundCity_fateWheel_pop')) claim()
  }, 'MsgGetFateRingRewardIdRsp')
}
