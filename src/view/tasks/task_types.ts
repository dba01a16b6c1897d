import { zqx } from '../../zqx'

export const DAILY = 6
export const CHAPTER = 11
export const TIMED_TASKS = 10369

/** The one or two types that the timed event's first row names; none without its rows. */
export function timedTypes(): number[] {
  const [first] = zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(TIMED_TASKS).data ?? []
  return (first?.cond.slice(1, 3) ?? []).map(Number).filter((type) => type >= 0)
}
