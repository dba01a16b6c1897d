import type { Reducer } from '../newReducer'
import type { Friend } from '../protocol'
import { zqx } from '../zqx'
import { patch } from './forms'

declare module '../newReducer' {
  interface States {
    friendInfo: Friend.MsgFriendListRsp
    applyFriends: Friend.MsgApplyListRsp
    blockInfo: Friend.MsgFriendListRsp
  }
}

/** The friends, those who want to be friends, and those who are blocked. */
function patchRoles(state: { list?: Friend.FriendData[] }, { list: changes }: Friend.MsgFriendListUpdate) {
  state.list ??= []
  for (const { opt, role } of changes) {
    patch(state.list, opt, role, 'roleId')
    const isFriend = zqx.NewStore.getData('friendInfo').list?.some(({ roleId }) => roleId === role.roleId)
    if (opt === 3 && !isFriend) delete zqx.NewStore.getData('ChatInfo').privateChat?.[role.roleId]
  }
  return state
}

export const reducer: Reducer<'Friend'> = {
  MsgFriendListUpdate: patchRoles,
  MsgApplyListUpdate: patchRoles,
  MsgBlockListUpdate: patchRoles,
  MsgUpdatePointStatusRsp({ list = [] }, { roleId, status }) {
    for (const friend of list) if (friend.roleId === roleId) friend.friendPoint = status
    console.log('......赠送友情.......', list)
  },
}
