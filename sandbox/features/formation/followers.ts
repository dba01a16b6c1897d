/*
 * Sets a follower at a place from 1 to trainerlv; a uid other than 0 must belong to the player.
 */
import type { Handlers } from '../../game'
import { creatureOf, setFollower } from '../elves/roster'
import { roleOf } from '../role/role'

export const messages: Handlers = {
  'CardTeam.MsgSetFollowTeamReq'(player, { pos, uid }) {
    if (pos < 1 || pos > roleOf(player).trainerlv || (uid && !creatureOf(player, uid))) return player.refuse()
    setFollower(player, pos, uid)
  },
}
