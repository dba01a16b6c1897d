import type { Handlers } from '../../game'
import { creaturesOf } from '../elves/roster'
import { bags } from '../item/bag'
import { purchasesOf } from './pages'
import { sendGear } from './worn'

export const messages: Handlers = {
  // With the bags comes what the trainer wears.
  'Bag.MsgBagDataReq'(player) {
    player.send('Bag.MsgBagDataRsp', {
      ...Object.fromEntries(Object.entries(bags).map(([name, bag]) => [name, bag.of(player)])),
      cardBag: creaturesOf(player),
      buygridcount: purchasesOf(player),
    })
    sendGear(player)
  },
  'Bag.MsgChipBagDataReq': (player) => player.send('Bag.MsgChipBagRsp', { list: bags.chipBag.of(player) }),
}
