import type { Activity } from '../../protocol'
import { zqx } from '../../zqx'
import { goalOf } from './task_facts'

export const goalDays = () => zqx.NewStore.getData('ActWeekGoals').taskInfo ?? []

export const goalsOf = (day: number, group?: number) =>
  goalDays()
    .find((entry) => entry.day === day)
    ?.taskList.filter(({ bType }) => group === undefined || bType === group) ?? []

/** Reached, and not claimed yet. */
export const waits = ({ id, value = 0 }: Activity.TaskData) =>
  value >= goalOf(id) && !zqx.TaskMgr.getStateById(id).finished

/** The last of the days that are open from the first on; nothing when the first is not. */
export function currentDay(
  days: readonly Pick<Activity.TaskStatusData, 'day' | 'isOpen'>[],
): number | undefined {
  const closed = days.findIndex(({ isOpen }) => !isOpen)
  return days[(closed < 0 ? days.length : closed) - 1]?.day
}
