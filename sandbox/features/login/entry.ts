import type { Handlers } from '../../game'
import { createRole, isNameTaken, roleOf } from '../role/role'

const TAKEN = 0
const NOT_ALLOWED = -1

export const messages: Handlers = {
  // Without a trainer the role id is 0, and the client asks for a name.
  'Login.MsgLoginReq': (player) => player.send('Login.MsgLoginRsp', { roleId: roleOf(player).roleId }),

  'Login.MsgCreateRoleReq'(player, { name, sex }) {
    const { roleId } = roleOf(player)
    if (roleId) return player.send('Login.MsgCreateRoleRsp', { msg: roleId })
    if (!name || isNameTaken(player, name))
      return player.send('Login.MsgCreateRoleRsp', { msg: name ? TAKEN : NOT_ALLOWED })
    createRole(player, name, sex)
    player.send('Login.MsgCreateRoleRsp', { msg: roleOf(player).roleId })
  },
}
