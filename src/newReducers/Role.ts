import { ConsumeId, MoneyId } from '../global'
import type { Reducer } from '../newReducer'
import type { Role } from '../protocol'
import { zqx } from '../zqx'
import { wrap } from './forms'

/** The trainer; a currency's last change stands under "add" and its name. */
export type RoleData = Role.MsgRoleDataRsp & { oldPower?: number } & { [change: `add${string}`]: number }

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

export const reducer: Reducer<'Role'> = {
  MsgRoleDataRsp: wrap('roleData'),
  MsgRoleAttrUpdate(state, { data }) {
    state.roleData ??= {} as RoleData
    const role = state.roleData
    for (const { name, value: text } of data) {
      const value = texts.includes(name) ? text : Number(text)
      if (ConsumeId.includes(name)) {
        const change = Number(value) - Number(role[name as keyof RoleData])
        role[`add${name}`] = change
        const spent = { type: 'currency', id: Number(MoneyId[name]), count: -change }
        if (change < 0) zqx.ViewMgr?.showConsumeItemTips([spent])
      }
      if (name === 'power') role.oldPower = role.power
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
}
