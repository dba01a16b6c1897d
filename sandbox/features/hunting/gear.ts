import type { Player } from '../../player'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { giveAll } from '../item/goods'
import { about, item } from '../item/items'
import type { Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'

export const [BALL, FINE_BALL, SURE_BALL] = [1710301, 1710302, 1510201]
export const [MEADOW_TICKET, GROVE_TICKET, EVENT_TICKET] = [1510101, 1510102, 1611101]

const [STORE, BALL_STAND] = [1, 15]

export const tables: Tables = {
  item: {
    [BALL]: item(
      'PROP',
      2,
      'lamp-3',
      ['捕捉球', 'Basic ball', '포획 볼'],
      about(
        '对付常见的精灵足够了。',
        'Good enough to catch a common creature.',
        '흔한 정령을 잡기에 충분합니다.',
      ),
    ),
    [FINE_BALL]: item(
      'PROP',
      3,
      'lamp-5',
      ['高级球', 'Fine ball', '고급 볼'],
      about(
        '捕捉成功率是捕捉球的两倍。',
        'Twice as likely to hold a wild creature.',
        '포획 확률이 두 배입니다.',
      ),
    ),
    [SURE_BALL]: item(
      'PROP',
      5,
      'lamp-1',
      ['必中球', 'Sure ball', '필중 볼'],
      about(
        '没有精灵能从中挣脱。',
        'No creature has ever broken out of one.',
        '어떤 정령도 빠져나올 수 없습니다.',
      ),
    ),
    [MEADOW_TICKET]: item(
      'PROP',
      2,
      'ticket-3',
      ['草原猎场券', 'Meadow ticket', '초원 사냥권'],
      about(
        '在草原猎场寻找一次。',
        'Pays for one search in the meadow.',
        '초원 사냥터에서 한 번 탐색합니다.',
      ),
    ),
    [GROVE_TICKET]: item(
      'PROP',
      3,
      'ticket-1',
      ['金林猎场券', 'Grove ticket', '황금 숲 사냥권'],
      about(
        '在金叶林寻找一次。',
        'Pays for one search in the golden grove.',
        '황금 숲에서 한 번 탐색합니다.',
      ),
    ),
    [EVENT_TICKET]: item(
      'PROP',
      4,
      'ticket-4',
      ['活动猎场券', 'Great hunt ticket', '이벤트 사냥권'],
      about(
        '在活动猎场寻找下一只精灵。',
        'Tracks down the next creature of the great hunt.',
        '이벤트 사냥터에서 한 번 탐색합니다.',
      ),
    ),
  },
}

export const wares: Wares = {
  ...shelf(BALL_STAND, 15001, [
    [BALL, 1, COINS, 2_000],
    [FINE_BALL, 1, DIAMONDS, 20],
  ]),
  ...shelf(STORE, 1710311, [
    [MEADOW_TICKET, 1, COINS, 5_000, { daily: 10 }],
    [GROVE_TICKET, 1, DIAMONDS, 40, { daily: 5 }],
    [EVENT_TICKET, 1, DIAMONDS, 60, { daily: 5, row: { activity: [10158] } }],
    [SURE_BALL, 1, DIAMONDS, 300, { daily: 1 }],
  ]),
}

export function veteran(player: Player) {
  giveAll(player, rewards([MEADOW_TICKET, 20], [EVENT_TICKET, 5], [BALL, 20]))
}
