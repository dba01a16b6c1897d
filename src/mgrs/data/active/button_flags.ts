import { zqx } from '../../../zqx'
import { activities, isActivityOnTime } from './windows'

/** Keeps which buttons of the main screen have an activity that is on; a button without any has no flag. */
export function buttonFlags() {
  let flags: Record<string, boolean> | undefined
  /** What they were made from. */
  let source: ReturnType<typeof activities>
  let second = 0

  function updateActOpenBtn() {
    flags = {}
    const list = activities()
    source = list
    second = zqx.CodeBase.getServTime()
    if (!list) return undefined
    const now = zqx.CodeBase.getServTimes13()
    for (const [id, { activityId }] of Object.entries(zqx.DataMgr.getDataInst('MainBtn').getActBtnCfgs())) {
      const own = list.filter(({ actId }) => activityId?.includes(actId))
      if (own.length > 0) flags[id] = own.some((entry) => isActivityOnTime(now, entry))
    }
    return flags
  }

  function getActOpenBtnBoolList() {
    if (!flags || source !== activities() || second !== zqx.CodeBase.getServTime()) updateActOpenBtn()
    return flags!
  }

  return { updateActOpenBtn, getActOpenBtnBoolList }
}
