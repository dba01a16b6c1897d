import { defaultSettings, Setting } from '../global'
import type { Reducer, Unmapped } from '../newReducer'
import type { Setting as Settings } from '../protocol'
import { amend, merge, put } from './forms'

declare module '../newReducer' {
  interface States {
    settingInfo: Settings.MsgGetSettingListRsp
  }
}

/** What the automatic run does at one kind of event. */
interface Rule {
  eventType: number
  type?: number
  list?: number[]
  select?: number
}

type UnmappedMethods = Unmapped<
  { diceSet: Rule[] },
  Record<`MsgAutoRunInfo${'Type' | 'List' | 'Select'}Update`, { list: Rule[] }>
>

const changeRules =
  (field: keyof Rule) =>
  (state: { diceSet?: Rule[] }, { list }: { list: Rule[] }) => {
    state.diceSet ??= []
    for (const rule of list) amend(state.diceSet, rule, { [field]: rule[field] }, 'eventType')
    return state
  }

export const reducer: Reducer<'Setting'> & UnmappedMethods = {
  MsgGetSettingListRsp(state, message) {
    // Those of the account before end here.
    Object.assign(Setting, defaultSettings)
    for (const { id, value } of message.list) Setting[id] = value
    return merge(state, message)
  },
  MsgSettingUpdate(state, { list }) {
    state.list ??= []
    for (const setting of list) {
      put(state.list, setting, 'id')
      Setting[setting.id] = setting.value
    }
    return state
  },

  MsgAutoRunInfoTypeUpdate: changeRules('type'),
  MsgAutoRunInfoListUpdate: changeRules('list'),
  MsgAutoRunInfoSelectUpdate: changeRules('select'),
}
