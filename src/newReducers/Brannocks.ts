import type { Reducer } from '../newReducer'
import type { Brannocks } from '../protocol'
import { merge, replace, set } from './forms'

declare module '../newReducer' {
  interface States {
    brannockInfo: Brannocks.MsgBrannocksDataRsp
  }
}

export const reducer: Reducer<'Brannocks'> = {
  MsgBrannocksBattleRsp: set('self', 'taskList', 'status'),
  MsgBrannocksGetRankRwdRsp: merge,
  MsgBrannocksGetTaskRwdRsp(state, { taskList }) {
    for (const task of taskList) replace(state.taskList, task, 'pos')
  },
}
