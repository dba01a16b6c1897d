import { curPass } from '../../mgrs/code_base/instance'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** Lets the player pick the reward of the instance that has just ended. Unknown ones show as their balls open. */
export function offerFlop(passId = curPass()?.passId ?? 0, showReward = curPass()?.flopRwdList): void {
  const allPrice = Config('passReward')?.[Config('singleInstance')?.[passId]?.passReward ?? 0]?.price
  zqx.ViewMgr.showUI('result_choose_sys', null, 0, { showReward, allPrice })
}
