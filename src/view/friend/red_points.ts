/*
 * Answers the friend red points from the stored lists and the chat data each time it is asked,
 * counting unread messages of friends only.
 */
import { levelReached } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'

const mayHaveFriends = levelReached(1011)

const somebodyApplies = () => !!zqx.NewStore.getData('applyFriends').list?.length

function unreadMessages(): number {
  const { getPrivateChatData } = zqx.DataMgr.getDataInst('Chat')
  const friends = zqx.NewStore.getData('friendInfo').list ?? []
  const messages = friends.flatMap(({ roleId }) => getPrivateChatData(roleId) ?? [])
  return messages.filter(({ read }) => !read).length
}

export const redPoints: RedPoints = {
  applyFriendPoint: somebodyApplies,
  getPrivateChatRedPoint: unreadMessages,
  // Stays off until the level is reached; then an application gives true, and otherwise the number
  // of unread messages decides, with 0 for none.
  getFriendPoint: () => mayHaveFriends() && (somebodyApplies() || unreadMessages()),
}
