import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { roleData } from '../../code_base/role'
import type { RedValue } from '../../redpoint_mgr'

const FRIENDS = 1011

/** The letters in the box. */
export const getEmalPoint = (): RedValue => zqx.NewStore.getData('mailInfo').list?.length || false

/** Somebody wants to be a friend. */
export const applyFriendPoint = (): boolean => !!zqx.NewStore.getData('applyFriends').list?.length

/** The private messages of friends that were not read. */
export function getPrivateChatRedPoint(): number {
  const { getPrivateChatData } = zqx.DataMgr.getDataInst('Chat')
  const friends = zqx.NewStore.getData('friendInfo').list ?? []
  const messages = friends.flatMap(({ roleId }) => getPrivateChatData(roleId) ?? [])
  return messages.filter(({ read }) => !read).length
}

export function getFriendPoint(): RedValue {
  const leastLevel = Number(Config('buttonsort')?.[FRIENDS]?.key?.[0])
  if ((roleData().lv ?? 0) < leastLevel) return false
  return applyFriendPoint() || getPrivateChatRedPoint()
}
