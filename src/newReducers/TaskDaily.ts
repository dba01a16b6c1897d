import type { Unmapped } from '../newReducer'
import type { TaskDaily } from '../protocol'
import { merge, replace, set } from './forms'

declare module '../newReducer' {
  interface States {
    taskdailyInfo: TaskDaily.MsgDailyRewardUpdate
    chapterTaskInfo: TaskDaily.MsgChapterTaskStatusUpdate
  }
}

interface Task {
  id: number
}

interface Heard {
  MsgTaskDailyListRsp: object
  MsgTaskDailyListUpdate: { data: Task }
  MsgTaskDailyRewardUpdate: { rewardlist: unknown[] }
}

export const reducer: Unmapped<{ list: Task[]; rewardlist: unknown[] }, Heard> = {
  MsgTaskDailyListRsp: merge,
  MsgTaskDailyListUpdate({ list }, { data }) {
    replace(list, data, 'id')
  },
  MsgTaskDailyRewardUpdate: set('rewardlist'),
}
