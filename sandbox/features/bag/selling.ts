import type { Handlers } from '../../game'
import { tables } from '../../tables'
import { give, itemsOf } from '../item/bag'
import { take } from './take'

export const messages: Handlers = {
  'Bag.MsgSellReq'(player, { list }) {
    for (const { id: uid, count } of list) {
      const id = itemsOf(player).find((item) => item.uid === uid)?.id ?? 0
      const price = tables.item[id]?.sellreturn?.[0]
      if (!price || count < 1 || !take(player, id, count)) continue
      const [money = 0, each = 0] = price.value.split(':').map(Number)
      give(player, money, each * count)
    }
  },
}
