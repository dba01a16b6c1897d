import { refuse } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

const OVER = 1001358

/** The page may stay after the end, for who has paid. An event without a known end goes on. */
export function isSaleOver(activityId: number): boolean {
  const end = zqx.DataMgr.getDataInst('Active').getActivityOpenTimeEnded(activityId)
  return end > 0 && !zqx.CodeBase.isTimeStampEffective(end)
}

/** Orders what an event sells once. */
export function orderIn(activityId: number, payId: number): void {
  if (isSaleOver(activityId)) refuse(OVER)
  else zqx.SdkMgr.requestRecharge({ payId, once: true })
}
