import { host } from '#engine'
import { host as page, settings } from '../../config'
import { globals } from '../../global'
import { zqx } from '../../zqx'
import { roleData } from '../code_base/role'

declare module '../../newReducer' {
  interface States {
    /** Days signed in. */
    dayInfo: { count: number }
  }
}

export const getPLANTFORM = () => page.getPLANTFORM?.() ?? settings.PLANTFORM

const text = (value: unknown, fallback = '0') => String(value || fallback)

/** The role in texts, also before there is one. */
export function getRoleInfo() {
  const { roleId, name, lv, viplv, aid, aname, power, jade } = roleData()
  return {
    roleId: text(roleId),
    roleName: text(name, '无'),
    roleLevel: text(lv, '1'),
    vip: text(viplv, '1'),
    partyId: text(aid),
    partyName: text(aname, '无'),
    Power: text(power),
    balanceNum: text(jade),
    uid: text(globals.Account),
    zoneId: text(globals.ServerId, '1'),
    zoneName: text(globals.ServerName, '无'),
    roleCTime: '0',
    roleLevelMTime: '0',
    jobId: '0',
    jobName: '无',
    secretLv: text(zqx.NewStore.getData('PassLv').passLv),
    signin: text(zqx.NewStore.getData('dayInfo').count),
  }
}

export type RoleInfo = ReturnType<typeof getRoleInfo>

/** What every report and every payment carries, in the order that hosts expect. */
export const getRoleInfoArr = (role: RoleInfo, kind: number) => ({
  datatype: String(kind),
  platform: getPLANTFORM(),
  serverid: role.zoneId,
  servername: role.zoneName,
  uid: role.uid,
  roleid: role.roleId,
  rolename: role.roleName,
  level: role.roleLevel,
  vip: role.vip,
  money: role.balanceNum,
  power: role.Power,
  gender: '无',
  createtime: role.roleCTime === '0' ? role.roleLevelMTime : role.roleCTime,
  partyid: role.partyId,
  partyname: role.partyName,
  professionid: role.jobId,
  profession: role.jobName,
  sysos: host().system === 'iOS' ? 2 : 1,
  rechargeid: '0',
  paycount: '0',
  args: '0',
  secretLv: role.secretLv,
  signin: role.signin,
  roledata: roleData(),
})

export type ReportRecord = ReturnType<typeof getRoleInfoArr>
