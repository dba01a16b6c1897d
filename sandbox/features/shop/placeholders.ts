import { DIAMONDS } from '../../rewards'
import type { Tables } from '../../tables'
import { about, item } from '../item/items'
import type { Wares } from './mall'
import { shelf } from './shelves'

export const placeholder = true

const PARK_TICKET = 8082

export const tables: Tables = {
  item: {
    [PARK_TICKET]: item(
      'PROP',
      4,
      'ticket-7',
      ['乐园门票', 'Park ticket', '공원 입장권'],
      about('在吉祥乐园玩一次。', 'Good for one go in the park.', '행운 공원에서 한 번 놀 수 있습니다.'),
    ),
  },
}

/** What the park opens the buy pop-up for. */
export const wares: Wares = shelf(21, 21001, [[PARK_TICKET, 1, DIAMONDS, 50]])
