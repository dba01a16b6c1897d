import type { Reducer } from '../newReducer'
import type { Task } from '../protocol'
import { zqx } from '../zqx'
import { patch } from './forms'

declare module '../newReducer' {
  interface States {
    taskInfo: Task.MsgTaskListRsp
  }
}

/** The task of wearing the first equipment. */
const FIRST_EQUIPMENT = 203001

export const reducer: Reducer<'Task'> = {
  MsgTaskUpdate(state, { list: changes, completed }) {
    // an empty list says that nothing was finished
    if (completed.length)
      zqx.NewStore.note('taskCompInfo', (done) => {
        done.taskId = completed
      })
    state.list ??= []
    for (const { opt, data } of changes) {
      const stored = state.list.find(({ id }) => id === data.id)
      if (opt === 1 && stored) continue
      if (opt === 2 && data.id === FIRST_EQUIPMENT && stored?.value === 0 && data.value > 0)
        zqx.SdkMgr?.reportFirEquipFinish()
      patch(state.list, opt, data, 'id')
    }
    return state
  },
}
