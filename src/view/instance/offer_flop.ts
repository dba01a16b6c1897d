import { curPass, curPassRow } from '../../mgrs/code_base/instance'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** Lets the player pick the reward of the instance that has just ended. */
export function offerFlop(): void {
  const allPrice = Config('passReward')?.[curPassRow()?.passReward ?? 0]?.price
  zqx.ViewMgr.showUI('result_choose_sys', null, 0, { showReward: curPass()?.flopRwdList, allPrice })
}
