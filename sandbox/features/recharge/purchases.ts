/*
 * Counts each player's payments by product and tells the client about every change. The counts are
 * not daily, so `once` and the doubled first purchase hold from one day to the next.
 */
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'

const ADD = 1
const CHANGE = 3

const countsOf = state(() => new Map<number, number>())

/** How often the player has paid for a product. */
export const purchasesOf = (player: Player, id: number) => countsOf(player).get(id) ?? 0

/**
 * `takePayment` must read the old count before calling this, or no purchase would look like the
 * first.
 */
export function countPurchase(player: Player, id: number) {
  const count = purchasesOf(player, id) + 1
  countsOf(player).set(id, count)
  player.send('Activity.MsgDoubleRechargeUpdate', { opt: count === 1 ? ADD : CHANGE, list: [{ id, count }] })
}

export const messages: Handlers = {
  'Activity.MsgGetDoubleRechargeReq': (player) =>
    player.send('Activity.MsgDoubleRechargeInfoRsp', {
      list: [...countsOf(player)].map(([id, count]) => ({ id, count })),
    }),
}
