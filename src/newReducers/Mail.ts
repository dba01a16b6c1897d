import type { Reducer } from '../newReducer'
import type { Mail } from '../protocol'
import { zqx } from '../zqx'
import { patch } from './forms'

declare module '../newReducer' {
  interface States {
    mailInfo: Mail.MsgMailListRsp
  }
}

const BLANK = { id: 0, status: 0, state: 0, titleId: 0, titleStr: '', txtId: 0, time: 0 }

export const reducer: Reducer<'Mail'> = {
  MsgMailUpdate(state, { list: changes }) {
    state.list ??= []
    for (const { opt, mail } of changes) {
      const stored = state.list.find(({ mailId }) => mailId === mail.mailId)
      if (opt === 2 && stored) zqx.CodeBase.copyObj(mail, stored)
      else patch(state.list, opt === 2 ? 1 : opt, { ...BLANK, ...mail }, 'mailId')
    }
    return state
  },
}
