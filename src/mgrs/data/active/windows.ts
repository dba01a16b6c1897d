import { perLogin } from '../../../lib/per_login'
import type { Activity } from '../../../protocol'
import { zqx } from '../../../zqx'

type Entry = Activity.ActData

/** The activities that the server has announced; nothing before it has. */
export const activities = () => zqx.NewStore.getData('actListInfo').actDataList?.list

const missed = perLogin((): Record<number, true> => ({}))

export function getActivityTime(actId: number): Entry | undefined {
  const list = activities()
  const entry = list?.find((one) => one.actId === actId)
  if (list && !entry && !missed[actId]) {
    missed[actId] = true
    console.info(`The server has announced no activity ${actId}`)
  }
  return entry
}

export const getActivityOpenTimeStart = (actId: number) => Math.abs(getActivityTime(actId)?.openTimeS ?? 0)
export const getActivityOpenTimeEnded = (actId: number) => Math.abs(getActivityTime(actId)?.openTimeE ?? 0)
export const getActivityShowTimeStart = (actId: number) => Math.abs(getActivityTime(actId)?.showTimeS ?? 0)
export const getActivityShowTimeEnded = (actId: number) => Math.abs(getActivityTime(actId)?.showTimeE ?? 0)

function between(now: number, start: number, end: number) {
  const { change13Timestamp } = zqx.CodeBase
  const time = change13Timestamp(now)
  return change13Timestamp(start) < time && time < change13Timestamp(end)
}

export const isActivityOnOpenTime = (now: number, { openTimeS, openTimeE }: Entry) =>
  between(now, openTimeS, openTimeE)
export const isActivityOnShowTime = (now: number, { showTimeS, showTimeE }: Entry) =>
  between(now, showTimeS, showTimeE)
export const isActivityOnTime = (now: number, entry: Entry) =>
  isActivityOnOpenTime(now, entry) || isActivityOnShowTime(now, entry)

/** Whether one can take part in the activity now. */
export function isActivityOpen(actId: number) {
  const entry = getActivityTime(actId)
  return !!entry && isActivityOnOpenTime(zqx.CodeBase.getServTimes13(), entry)
}

/** Whether nobody can take part any more, though the pages may stay for what was earned. */
export function isActivityOver(actId: number) {
  const end = getActivityOpenTimeEnded(actId)
  return end > 0 && !zqx.CodeBase.isTimeStampEffective(end)
}

/** Whether the activity's pages may be opened now. */
export function isActivityShow(actId: number) {
  const entry = getActivityTime(actId)
  return !!entry && isActivityOnShowTime(zqx.CodeBase.getServTimes13(), entry)
}

export const getActUidByActId = (actId: number) => getActivityTime(actId)?.uid ?? false
export const getActIdByActUid = (uid: number) =>
  activities()?.find((entry) => entry.uid === uid)?.actId ?? false
