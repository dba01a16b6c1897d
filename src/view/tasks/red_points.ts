import { claimable } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { weekGoalsLast } from '../../mgrs/time_mgr/week_goals'
import { zqx } from '../../zqx'
import { goalDays, waits } from './goals'
import { DAILY, timedTypes } from './task_types'

const hasReady = (type: number) =>
  zqx.TaskMgr.getTastByType(type).some(({ canGet, finished }) => canGet && !finished)
const boxIsReady = claimable('taskdailyInfo', 'taskDailyInfo')

export const redPoints: RedPoints = {
  getActiveTaskPoint: () => hasReady(DAILY) || boxIsReady(),
  getActiveQuestPoint: claimable('chapterTaskInfo', 'curStatus'),
  getSevenGoalsPoint: () =>
    weekGoalsLast() && goalDays().some(({ isOpen, taskList }) => isOpen && taskList.some(waits)),
  getTimeTaskPoint: () => timedTypes().some(hasReady),
}
