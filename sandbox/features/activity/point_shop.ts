/*
 * Gives out vouchers for the day's top-ups and lets the player trade them for goods. VOUCHER ties
 * the two halves together: the rows of BONUS pay it out and the wares ask for it. Both the claim
 * and the exchange depend on the BONUS event, and a claim is answered with the record as it stands
 * afterwards.
 */
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { about, item } from '../item/items'
import { buyWare } from '../shop/mall'
import { shelf } from '../shop/shelves'
import { type Activities, admit, claimRow, progressOf, statusesOf } from './activities'
import { PRIZE } from './prizes'

const BONUS = 10225
const SHOP = 14
const VOUCHER = 1610201
const FIRST_WARE = 1610211

export const tables: Tables = {
  item: {
    [VOUCHER]: item(
      'PROP',
      4,
      'ticket-6',
      ['充值积分', 'Bonus points', '충전 포인트'],
      about(
        '在日充加赠的商店里兑换。',
        'Trade these in at the Top-up Bonus shop.',
        '충전 보너스 상점에서 교환할 수 있어요.',
      ),
    ),
  },
}

export const wares = shelf(SHOP, FIRST_WARE, [
  [PRIZE.tonic, 10, VOUCHER, 10],
  [PRIZE.whetstone, 30, VOUCHER, 20],
  [PRIZE.stardust, 40, VOUCHER, 40],
  [PRIZE.mint, 10, VOUCHER, 60],
  [PRIZE.purpleStandIn, 1, VOUCHER, 150],
  [PRIZE.lamp, 3, VOUCHER, 240],
  [PRIZE.duskoil, 1, VOUCHER, 600],
])

const recordOf = (player: Player) => ({
  recharge: progressOf(player, BONUS),
  rwdStatus: statusesOf(player, BONUS),
})
const push = (player: Player) => player.send('Activity.MsgDailyRechargePlusInfoRsp', recordOf(player))

/**
 * The coins follow the vouchers at 500 to one, so the step at 60 gives 20 vouchers and 10,000
 * coins. Integer keys are listed in rising order, which fixes the position that a claim refers to.
 */
export const activities: Activities = {
  [BONUS]: {
    rows: Object.entries({ 0: 10, 60: 20, 300: 60, 600: 120, 1200: 240 }).map(([need, vouchers]) => ({
      cond: [Number(need)],
      reward: rewards([VOUCHER, vouchers], [PRIZE.coins, 500 * vouchers]),
    })),
    progress: 'recharged',
    daily: true,
    changed: push,
  },
}

export const messages: Handlers = {
  'Activity.MsgDailyRechargePlusInfoReq': push,
  'Activity.MsgDailyRechargePlusRwdReq'(player, { pos }) {
    if (claimRow(player, BONUS, pos))
      player.send('Activity.MsgDailyRechargePlusRwdRsp', { result: true, ...recordOf(player) })
  },
  'Activity.MsgExchangePropReq'(player, { propId }) {
    // Limits this request to the wares of this shelf before buyWare sees the id. Then admit comes
    // first, so nothing is bought when it turns the player away.
    if (!wares[propId]) return player.refuse()
    if (admit(player, BONUS) && buyWare(player, propId, 1))
      player.send('Activity.MsgExchangePropRsp', { result: true })
  },
}
