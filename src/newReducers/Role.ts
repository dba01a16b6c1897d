import { ConsumeId, MoneyId } from '../global'
import type { Reducer, Unmapped } from '../newReducer'
import type { Role } from '../protocol'
import { zqx } from '../zqx'
import { ChatDatas, GUILD_LIST } from './chat_datas'
import { granted, wrap } from './forms'

/** The trainer; a currency's last change stands under "add" and its name. */
export type RoleData = Role.MsgRoleDataRsp & { oldPower?: number; oldAid?: number } & {
  [change: `add${string}`]: number
}

declare module '../newReducer' {
  interface States {
    roleInfo: {
      roleData: RoleData
      /** Recharge ids of today. */
      dayRechargeList: number[]
    }
  }
}

/** The attributes that are no numbers. */
const texts = ['name', 'aname', 'bindname']

/** An id that is too large for a number stays the text that all other messages have, too. */
const numberOf = (text: string) => (Number(text) > Number.MAX_SAFE_INTEGER ? text : Number(text))

type UnmappedMethods = Unmapped<
  { titleData: object; expPoolData: object; lvStatus: number; cityStatus: number; status: number[] },
  {
    MsgRankTitleLvupRsp: object
    MsgExpPoolLvupRsp: object
    MsgGetAlmsRwdRsp: { type: number }
    MsgTimeEnergyRwdRsp: { result: boolean; id: number }
  }
>

export const reducer: Reducer<'Role'> & UnmappedMethods = {
  MsgRoleDataRsp: wrap('roleData'),
  MsgRoleAttrUpdate(state, { data }) {
    state.roleData ??= {} as RoleData
    const role = state.roleData
    for (const { name, value: text } of data) {
      const value = texts.includes(name) ? text : numberOf(text)
      if (ConsumeId.includes(name)) {
        const change = Number(value) - Number(role[name as keyof RoleData])
        role[`add${name}`] = change
        const spent = { type: 'currency', id: Number(MoneyId[name]), count: -change }
        if (change < 0) zqx.ViewMgr?.showConsumeItemTips([spent], true)
      }
      if (name === 'power') role.oldPower = role.power
      // Each guild has its own talk.
      if (name === 'aid' && (role.aid ?? value) !== value) ChatDatas[GUILD_LIST]!.length = 0
      if (name === 'aid') role.oldAid = role.aid
      Object.assign(role, { [name]: value })
    }
    return state
  },
  MsgRoleListAttrUpdate(state, { data }) {
    state.roleData ??= {} as RoleData
    for (const { name, value } of data) Object.assign(state.roleData, { [name]: value })
    return state
  },
  MsgGetDailyRechargeListRsp(state, { list }) {
    state.dayRechargeList = list
    return state
  },

  MsgRankTitleLvupRsp: wrap('titleData'),
  MsgExpPoolLvupRsp: wrap('expPoolData'),
  MsgGetAlmsRwdRsp(state, { type }) {
    if (type === 1) state.lvStatus = 1
    if (type === 2) state.cityStatus = 1
    return state
  },
  MsgTimeEnergyRwdRsp: granted((state, { id }) => {
    state.status ??= []
    state.status[id - 1] = 2
    return state
  }),
}
