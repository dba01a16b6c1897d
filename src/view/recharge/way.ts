import { zqx } from '../../zqx'

export const RECHARGE_WAY = 18

/** Opens the recharge shop where a package stands: others have the same price. */
export const shopFor = (rechargeId: number) =>
  void zqx.CodeBase.openDesignatedUI(RECHARGE_WAY, { rechargeId })
