/*
 * Decides two red points: binding shows until `bindGift.seen` is set, unless the host hides it;
 * portraits show while `redlist` has entries.
 */
import { host } from '../../config'
import { perLogin } from '../../lib/per_login'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'

/** The gift for binding the account. */
export const bindGift = perLogin(() => ({ seen: false }))

export const redPoints: RedPoints = {
  getBindRedPoint: () => !host.HideBindPoint && !bindGift.seen,
  getHeadPoint: () => !!zqx.NewStore.getData('HeadInfo').redlist?.length,
}
