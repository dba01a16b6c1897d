/*
 * Sells entries of the item bag one after the other, at the price in the item table.
 */
import type { Handlers } from '../../game'
import { tables } from '../../tables'
import { bags } from '../item/bag'
import { giveAll } from '../item/goods'

const ITEMS = 2

export const messages: Handlers = {
  // Other features take their share of this request first.
  'Bag.MsgSellReq'(player, { type, list }) {
    if (type !== ITEMS) return player.refuse()
    for (const { id: uid, count } of list) {
      const entry = bags.mapBag.find(player, uid)
      const price = entry && tables.item[entry.id]?.sellreturn
      // Refuses an entry that is gone, worn or without a price, and a count outside 1 to the
      // stack's size.
      if (!price || entry.enter || count < 1 || count > entry.count) return player.refuse()
      bags.mapBag.take(player, entry, count)
      giveAll(player, price, count)
    }
  },
}
