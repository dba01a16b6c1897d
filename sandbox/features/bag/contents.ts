/*
 * Answers the request for the bags with their contents, the creatures and the room bought, then
 * sends the worn gear, slots and forge as messages of their own.
 */
import type { Handlers } from '../../game'
import { creaturesOf } from '../elves/roster'
import { sendForge } from '../equip/forge'
import { sendSlots, sendWorn } from '../equip/worn'
import { bags } from '../item/bag'
import { purchasesOf } from './pages'

export const messages: Handlers = {
  // With the bags comes what the trainer wears.
  'Bag.MsgBagDataReq'(player) {
    // Keys of bags become field names of the reply.
    player.send('Bag.MsgBagDataRsp', {
      ...Object.fromEntries(Object.entries(bags).map(([name, bag]) => [name, bag.of(player)])),
      cardBag: creaturesOf(player),
      buygridcount: purchasesOf(player),
    })
    sendWorn(player)
    sendSlots(player)
    sendForge(player)
  },
  'Bag.MsgChipBagDataReq': (player) => player.send('Bag.MsgChipBagRsp', { list: bags.chipBag.of(player) }),
}
