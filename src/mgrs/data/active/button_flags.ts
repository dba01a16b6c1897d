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
    const onTime = new Map<number, boolean>()
    for (const entry of list) {
      onTime.set(entry.actId, onTime.get(entry.actId) || isActivityOnTime(now, entry))
    }
    const buttons = zqx.DataMgr.getDataInst('MainBtn').getActBtnCfgs()
    for (const id in buttons) {
      for (const activity of buttons[id]!.activityId ?? []) {
        if (onTime.has(activity)) flags[id] = flags[id] || onTime.get(activity)!
      }
    }
    return flags
  }

  function getActOpenBtnBoolList() {
    if (!flags || source !== activities() || second !== zqx.CodeBase.getServTime()) updateActOpenBtn()
    return flags!
  }

  return { updateActOpenBtn, getActOpenBtnBoolList }
}
