// What the holiday's rows and the server's state mean together.
import { ClaimStatus } from '../../core/kit'
import { ofKind } from '../../mgrs/code_base/activity_rows'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import type { Activity } from '../../protocol'

const [TASK, BOX] = [1, 2]

/** The last day that has been reached; none is 0. */
export const currentDay = (days: readonly Activity.HolidayData[]) =>
  days.findLast(({ isOpen }) => isOpen)?.day ?? 0

export const claimedTasks = (days: readonly Activity.HolidayData[]) =>
  days.flatMap(({ taskList }) => taskList).filter(({ status }) => status === ClaimStatus.claimed).length

/** The day's tasks, each with the reward of the day's row at its place. */
export function tasksOf({ day, taskList }: Activity.HolidayData, rows: readonly RewardRow[]) {
  const own = ofKind(rows, TASK).filter(({ cond }) => Number(cond[1]) === day)
  return taskList.map((task, at) => ({ ...task, rewards: own[at]?.reward }))
}

export const boxesOf = (states: readonly Activity.SignActiveData[], rows: readonly RewardRow[]) =>
  ofKind(rows, BOX).flatMap(({ reward }, at) => {
    const state = states[at]
    return state ? { goal: state.signTimes, status: state.signStatus, rewards: reward } : []
  })
