import { settings } from '../../config'
import { globals } from '../../global'
import { zqx } from '../../zqx'
import type { Query } from '../http'
import { getServTime } from './clock'
import { roleData } from './role'

/** Reports an action to the navigation service; nobody waits for the answer. */
export function addHttpLog(record: Query) {
  if (!record.type) return
  Object.assign(record, {
    module: 'Log',
    func: 'Rec',
    plat: settings.PLANTFORM || 'MONO',
    subplat: settings.ChannelId,
    servid: globals.ServId || globals.ServerId,
    accid: zqx.LoginMgr?.account,
    roleid: globals.RoleId,
    time: getServTime(),
  })
  zqx.Http.getText({ url: settings.HOST, param: record })
}

const unreported = ['common_uibase_sys', 'login_reconnect_pop']

/** Reports that a view has opened (1) or closed (2). */
export function addUIActionLog(opt: 1 | 2, viewName: string) {
  if (globals.MiniGame || unreported.includes(viewName)) return
  const { lv = '', gold = '', coin = '' } = roleData()
  addHttpLog({ type: 'UIAction', uina: viewName, opt, lv, gold, coin })
}
