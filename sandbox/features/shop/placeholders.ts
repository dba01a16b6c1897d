import { COINS, DIAMONDS } from '../../rewards'
import type { Tables } from '../../tables'
import { about, item } from '../item/items'
import type { Wares } from './mall'
import { shelf } from './shelves'

export const placeholder = true

const [BALL, GREAT_BALL, PARK_TICKET] = [1710301, 1710302, 8082]
const forCatching = about(
  '在猎场捕捉精灵。',
  'Catches creatures in the hunting grounds.',
  '사냥터에서 정령을 잡습니다.',
)

export const tables: Tables = {
  item: {
    [BALL]: item('PROP', 2, 'lamp-3', ['捕捉球', 'Catching ball', '포획 볼'], forCatching),
    [GREAT_BALL]: item('PROP', 3, 'lamp-5', ['高级球', 'Fine ball', '고급 볼'], forCatching),
    [PARK_TICKET]: item(
      'PROP',
      4,
      'ticket-7',
      ['乐园门票', 'Park ticket', '공원 입장권'],
      about('在吉祥乐园玩一次。', 'Good for one go in the park.', '행운 공원에서 한 번 놀 수 있습니다.'),
    ),
  },
}

/** What the hunting grounds and the park open the buy pop-up for. */
export const wares: Wares = {
  ...shelf(15, 15001, [
    [BALL, 1, COINS, 2_000],
    [GREAT_BALL, 1, DIAMONDS, 20],
  ]),
  ...shelf(21, 21001, [[PARK_TICKET, 1, DIAMONDS, 50]]),
}
