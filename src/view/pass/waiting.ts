import type { Held } from '../../newReducer'
import type { Activity, BaseType } from '../../protocol'

export type Pass = Activity.MsgActPassCardDataRsp

const READY = 1

export const hasReady = (entries: readonly BaseType.IntAwdStatus[] = []) =>
  entries.some(({ status }) => status === READY)

/** A premium reward may be reached, and still wait for the premium pass. */
export const levelWaits = ({ data, rwdList, buyList }: Held<Partial<Pass>>) =>
  hasReady(rwdList) || (!!data?.act && hasReady(buyList))

export const taskWaits = ({ dayTask, weekTask, highTask }: Held<Partial<Pass>>) =>
  [dayTask, weekTask, highTask].some(hasReady)
