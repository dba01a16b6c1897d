import type { Reducer } from '../newReducer'
import type { Login } from '../protocol'
import { wrap } from './forms'

declare module '../newReducer' {
  interface States {
    userInfo: { roleInfo: Login.MsgLoginRsp }
  }
}

export const reducer: Reducer<'Login'> = {
  MsgLoginRsp: wrap('roleInfo'),
  MsgCreateRoleRsp: (_, { msg }) => ({ roleInfo: { roleId: msg } }),
}
