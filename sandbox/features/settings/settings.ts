/*
 * Keeps each player's settings as numbers by id, lists them all on request and stores the changes
 * that are sent in.
 */
import type { Handlers } from '../../game'
import { state } from '../../player'

/** Settings by id: 10 silence, 11 and 12 music, 13 and 15 effects, 16 direction pad. */
const settingsOf = state(() => new Map([1, 10, 11, 12, 13, 14, 15, 16].map((id) => [id, DEFAULTS[id] ?? 0])))

/**
 * Ids that are missing here, such as 10 and 16, start at 0.
 */
const DEFAULTS: Record<number, number> = { 1: 1, 11: 1, 12: 100, 13: 1, 15: 100 }

export const messages: Handlers = {
  'Setting.MsgGetSettingListReq': (player) =>
    player.send('Setting.MsgGetSettingListRsp', {
      list: [...settingsOf(player)].map(([id, value]) => ({ id, value })),
    }),

  'Setting.MsgChangeSettingReq'(player, { list }) {
    for (const { id, value } of list) settingsOf(player).set(id, value)
    // Sends back only the changes, not the whole list.
    player.send('Setting.MsgSettingUpdate', { list })
  },
}
