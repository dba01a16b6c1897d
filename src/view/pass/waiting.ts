import type { Held } from '../../newReducer'
import type { Activity, BaseType } from '../../protocol'
import { zqx } from '../../zqx'

export type Pass = Activity.MsgActPassCardDataRsp

const READY = 1

export const hasReady = (entries: readonly BaseType.IntAwdStatus[] = []) =>
  entries.some(({ status }) => status === READY)

/** A premium reward may be reached, and still wait for the premium pass. */
export const levelWaits = ({ data, rwdList, buyList }: Held<Partial<Pass>>) =>
  hasReady(rwdList) || (!!data?.act && hasReady(buyList))

export const taskWaits = ({ dayTask, weekTask, highTask }: Held<Partial<Pass>>) =>
  [dayTask, weekTask, highTask].some(hasReady)

/** For `untilDiffers`: other news of the pass come by the same message as those of a claim. */
export function claimed({ posList = [] }: { posList?: readonly number[] }) {
  const {
    rwdList = [],
    buyList = [],
    dayTask = [],
    weekTask = [],
    highTask = [],
  } = zqx.NewStore.getData('PassCard')
  return [rwdList, buyList, dayTask, weekTask, highTask]
    .flat()
    .flatMap(({ pos, status }) => (posList.includes(pos) ? status : []))
}
