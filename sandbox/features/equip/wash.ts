import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { washing } from '../gear/washing'
import { bags } from '../item/bag'
import { lineOf, pieceOf, washPrices } from './pieces'

const ITEM_BAG = 2

export const messages: Handlers = washing({
  bagType: ITEM_BAG,
  bag: bags.mapBag,
  is: (id) => (pieceOf(id)?.quality ?? 0) > 2,
  prices: ({ id }) => washPrices(id),
  roll: ({ id }) => lineOf(id, 1 + dice.below(6), dice.below(101) / 100),
})
