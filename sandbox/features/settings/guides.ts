import type { Handlers } from '../../game'
import { state } from '../../player'
import type { Tables } from '../../tables'

/** Nobody leads a new trainer by the hand yet. */
export const tables: Tables = { guide: {}, guidestep: {}, guidenode: {}, guideaction: {}, guidewidget: {} }

/** Guides that the player has finished, and the one under way. */
const guidesOf = state(() => ({ finished: new Set<number>(), running: 0 }))

/** Buttons whose first use the player has been shown. */
const shownOf = state(() => new Set<number>())

export const messages: Handlers = {
  'Setting.MsgGetGuideListReq': (player) =>
    player.send('Setting.MsgGetGuideListRsp', { list: [...guidesOf(player).finished] }),
  'Setting.MsgAddGuideReq': (player, { id }) => {
    guidesOf(player).finished.add(id)
  },
  'Setting.MsgAddGuideIdReq': (player, { id }) => {
    guidesOf(player).running = id
  },

  'OpenFunction.MsgOpenRedPointReq': (player) =>
    player.send('OpenFunction.MsgOpenRedPointRsp', { list: [...shownOf(player)] }),
  'OpenFunction.MsgSetOpenRedPointReq'(player, { id }) {
    shownOf(player).add(id)
    player.send('OpenFunction.MsgOpenRedPointRsp', { list: [...shownOf(player)] })
  },
}
