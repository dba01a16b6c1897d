import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { DIAMONDS } from '../../rewards'
import { type Activities, ALWAYS } from '../activity/activities'
import { type Prizes, prizes } from '../activity/prizes'
import { buyWare, type Shops, shopOf, type Ware, type Wares } from '../shop/mall'

const DAILY_OFFERS = 10218
const SHOP = 10
const FIRST_ID = 1710901

/** The list price is what the shops take. */
const OFFERS: [gives: Prizes, listPrice: number, tenths: number, daily: number][] = [
  [{ largeTonic: 10 }, 60, 5, 2],
  [{ coins: 100_000 }, 100, 4, 3],
  [{ whetstone: 50 }, 40, 5, 3],
  [{ stardust: 30, tonic: 10 }, 64, 5, 2],
  [{ chest: 3 }, 180, 8, 5],
  [{ purpleStandIn: 1 }, 300, 7, 1],
  [{ core: 10 }, 120, 6, 2],
  [{ lamp: 4 }, 100, 7, 1],
  [{ giftBox: 1 }, 360, 8, 1],
]

export const shops: Shops = { [SHOP]: {} }

export const wares: Wares = Object.fromEntries(
  OFFERS.map(([gives, originalcost, tenths, daily], i): [number, Ware] => [
    FIRST_ID + i,
    {
      shop: SHOP,
      gives: prizes(gives),
      price: [DIAMONDS, (originalcost * tenths) / 10],
      daily,
      row: { originalcost, discountId: [tenths], daylimit: daily },
    },
  ]),
)

export const activities: Activities = {
  [DAILY_OFFERS]: { days: ALWAYS, rows: [{ cond: [SHOP], reward: [] }] },
}

const push = (player: Player) =>
  player.send('Activity.MsgDailyLimitBuyRsp', {
    list: shopOf(player, SHOP).list.map(({ id, dayNum = 0 }) => ({ id, daylimit: dayNum })),
  })

export const midnight = push

export const messages: Handlers = {
  'Activity.MsgDailyLimitBuyInfoReq': push,
  'Activity.MsgDailyLimitBuyRwdReq'(player, { id }) {
    if (!wares[id]) player.refuse()
    else if (buyWare(player, id, 1)) push(player)
  },
}
