/*
 * Remembers for each player which button ids were reported as seen, and answers both requests with
 * the whole list; the set keeps a repeated id once.
 */
import type { Handlers } from '../../game'
import { state } from '../../player'

/** Buttons whose first use the player has been shown. */
const shownOf = state(() => new Set<number>())

export const messages: Handlers = {
  'OpenFunction.MsgOpenRedPointReq': (player) =>
    player.send('OpenFunction.MsgOpenRedPointRsp', { list: [...shownOf(player)] }),
  'OpenFunction.MsgSetOpenRedPointReq'(player, { id }) {
    shownOf(player).add(id)
    player.send('OpenFunction.MsgOpenRedPointRsp', { list: [...shownOf(player)] })
  },
}
