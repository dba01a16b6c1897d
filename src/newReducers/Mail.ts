import type { Reducer } from '../newReducer'
import type { Mail } from '../protocol'
import { zqx } from '../zqx'
import { patch } from './forms'

declare module '../newReducer' {
  interface States {
    mailInfo: Mail.MsgMailListRsp
  }
}

export const reducer: Reducer<'Mail'> = {
  MsgMailUpdate(state, { list: changes }) {
    state.list ??= []
    for (const { opt, mail } of changes) {
      const stored = state.list.find(({ mailId }) => mailId === mail.mailId)
      if (opt !== 2) patch(state.list, opt, mail, 'mailId')
      else if (stored) zqx.CodeBase.copyObj(mail, stored)
      else state.list.push(mail)
    }
    return state
  },
}
