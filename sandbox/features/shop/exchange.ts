import type { Player } from '../../player'
import { DIAMONDS } from '../../rewards'
import type { Tables } from '../../tables'
import type { Activities } from '../activity/activities'
import { give } from '../item/goods'
import { about, item } from '../item/items'
import type { Shops, Wares } from './mall'
import { shelf } from './shelves'

const EXCHANGE = 10358
const SHOP = 22
const SEAL = 1710450

const trades = shelf(SHOP, 1710451, [
  [6043, 1, SEAL, 10, { limit: 2 }],
  [6037, 2, SEAL, 4, { limit: 5 }],
  [6044, 1, SEAL, 40, { limit: 1 }],
  [SEAL, 5, DIAMONDS, 100, { limit: 10 }],
  [6063, 1, 6034, 80, { limit: 3 }],
])

export const tables: Tables = {
  item: {
    [SEAL]: item(
      'PROP',
      4,
      'rune-6',
      ['夜蛾印记', 'Moth seal', '나방 인장'],
      about(
        '夜行商人只收这个。',
        'The night pedlar’s favourite money.',
        '밤의 행상인이 가장 좋아하는 화폐입니다.',
      ),
    ),
  },
}

export const shops: Shops = { [SHOP]: { activity: EXCHANGE } }
export const wares: Wares = trades

export const activities: Activities = {
  [EXCHANGE]: { shownFor: 1, rows: Object.keys(trades).map((id) => ({ cond: [1, Number(id)], reward: [] })) },
}

export const veteran = (player: Player) => give(player, SEAL, 30)
