import { Setting } from '../global'
import type { Reducer } from '../newReducer'
import type { Setting as Settings } from '../protocol'
import { put } from './forms'

declare module '../newReducer' {
  interface States {
    settingInfo: Settings.MsgGetSettingListRsp
  }
}

export const reducer: Reducer<'Setting'> = {
  MsgGetSettingListRsp(_, message) {
    for (const { id, value } of message.list) Setting[id] = value
    return message
  },
  MsgSettingUpdate(state, { list }) {
    state.list ??= []
    for (const setting of list) {
      put(state.list, setting, 'id')
      Setting[setting.id] = setting.value
    }
    return state
  },
}
