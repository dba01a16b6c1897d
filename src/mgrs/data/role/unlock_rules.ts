import { Config } from '../../../tables'
import { warnOnce } from '../../../tables/warn_once'
import { zqx } from '../../../zqx'
import { hasGuild } from '../../code_base/guild'
import { passLv, roleData } from '../../code_base/role'

const isNow = (timedActivity: number) => !!zqx.CodeBase.getActOpenData(timedActivity)

/** A window list that a row lacks has nothing open. */
const someNow = (list: unknown) => Array.isArray(list) && list.some(isNow)

/** What each kind of rule asks; every other kind is always open. A threshold that a row lacks is never reached. */
const rules: Record<number, (thresholds: number[], key: readonly unknown[]) => boolean> = {
  1: ([level]) => roleLevel() >= level!,
  2: ([stage]) => passLv() >= stage!,
  3: ([stage, day]) => passLv() >= stage! && serverDay() >= day!,
  4: ([day]) => serverDay() >= day!,
  5: ([day, level]) => serverDay() >= day! && roleLevel() >= level!,
  6: ([level]) => (zqx.NewStore.getData('petHouseInfo').house?.lv ?? -1) >= level!,
  7: ([level], [, list]) => someNow(list) && roleLevel() >= level!,
  8: ([task]) => zqx.TaskMgr.isTaskComplet(task!),
  9: ([day], [, list]) => someNow(list) && serverDay() >= day!,
  10: ([level, degree]) => roleLevel() >= level! && (roleData().trainerlv ?? 0) >= degree!,
  11: (_, list) => someNow(list) && hasGuild(),
  12: () => false,
  13: () => globalThis.self !== globalThis.top && roleData().followrwd !== 1,
  14: () => !roleData().bindname,
}

export const roleLevel = () => roleData().lv ?? 0
/** 1 on the day when the server opened. */
const serverDay = () => (roleData().openSerDay ?? Number.NaN) + 1

/** Whether the role has what the button's row asks for; an activity's button also needs its activity. */
export function getButtonOpenOrClose(btnId?: number | string, skipActivity = false): boolean {
  if (!Number(btnId)) return true
  const id = Number(btnId)
  const row = Config('buttonsort')?.[id]
  if (!row) warnOnce('按钮未配置', id)
  if (!row?.key) return false
  if (!skipActivity && row.activityId?.length && !activityIsOn(id)) return false
  const rule = rules[row.openType ?? 0]
  if (!rule) return true
  const key: readonly unknown[] = Array.isArray(row.key) ? row.key : [row.key]
  return rule(key.map(Number), key)
}

function activityIsOn(id: number): boolean {
  const onTime = zqx.DataMgr.getDataInst('Active').getActOpenBtnBoolList()
  return !!onTime[id] && zqx.DataMgr.getDataInst('MainBtn')._actBtnOtherOpen(id)
}

/** The level at which a button opens; false when its rule is another. */
export function getButtonOpenLevel(btnId: number): number | false {
  const row = Config('buttonsort')?.[btnId]
  if (!row) return 1
  return row.openType === 1 ? Number([row.key].flat()[0]) : false
}
