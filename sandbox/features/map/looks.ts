import type { Handlers } from '../../game'
import { followersOf } from '../elves/roster'
import { playerWith, roleOf } from '../role/role'
import { strollers } from './strollers'

export const messages: Handlers = {
  'OtherPeople.MsgOtherPeopleSceneLookReq'(player, { roleId }) {
    const other = playerWith(roleId)
    const look = other
      ? { ...roleOf(other), follow: followersOf(other) }
      : strollers.find((stroller) => stroller.look.roleId === roleId)?.look
    // Who has left meanwhile is not missed.
    if (look) player.send('OtherPeople.MsgOtherPeopleSceneLookRsp', look)
  },
}
