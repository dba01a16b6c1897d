/*
 * Pays out vouchers that match a diamond purchase of the same day. Each payment raises a count
 * under its recharge id, and using a voucher lowers the count under the id in its effectvalue, so
 * one purchase covers one voucher. The counts belong to the day; what is left unused does not
 * carry over.
 */
import { DAY, now } from '../../clock'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { daily, type Player } from '../../player'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import { tables as all, type Tables } from '../../tables'
import { bags } from '../item/bag'
import { reward } from '../item/goods'
import { about, item } from '../item/items'
import type { Payment } from '../item/payments'
import type { Uses } from '../item/using'

/**
 * The recharge id ties the voucher to its pack. The diamonds set name, text, reward and selling
 * price alike: 60 diamonds sell for 600 coins.
 */
const SMALL = { id: 1110802, rechargeId: 103, diamonds: 60, hue: 5 }
const LARGE = { id: 1110803, rechargeId: 104, diamonds: 300, hue: 6 }
const VOUCHERS = [SMALL, LARGE]

export const tables: Tables = {
  item: Object.fromEntries(
    VOUCHERS.map(({ id, rechargeId, diamonds: n, hue }) => [
      id,
      item('PROP', 4, `ticket-${hue}`, [`${n}钻石返利券`, `${n}-diamond voucher`, `다이아 ${n} 교환권`], {
        ...about(
          `购买${n}钻石的当天使用，再得${n}钻石。`,
          `Use it on a day when you buy ${n} diamonds to get ${n} more.`,
          `다이아 ${n}개를 구매한 날 사용하면 ${n}개를 더 받습니다.`,
        ),
        effecttype: 'VOUCHER',
        effectvalue: [rechargeId],
        sellreturn: rewards([COINS, 10 * n]),
      }),
    ]),
  ),
  reward: Object.fromEntries(
    VOUCHERS.map(({ id, diamonds }) => [id, { rewardDefs: rewards([DIAMONDS, diamonds]) }]),
  ),
}

export const i18n: Texts = {
  1001072: ['使用', 'Use', '사용'],
  1001077: ['出售', 'Sell', '판매'],
  1003910: [
    '今天购买对应的钻石后才能使用',
    'Buy the matching pack today to use this',
    '오늘 해당 상품을 구매해야 사용할 수 있습니다',
  ],
}

/** By today's recharges: for how many of them no voucher was used yet. */
const usesOf = daily(() => new Map<number, number>())

/**
 * Needs only the recharge id, so a voucher's own record can stand for a payment, as in veteran.
 */
export function paid(player: Player, { rechargeId }: Pick<Payment, 'rechargeId'>) {
  usesOf(player).set(rechargeId, (usesOf(player).get(rechargeId) ?? 0) + 1)
}

export function veteran(player: Player) {
  paid(player, SMALL)
  // Two vouchers against one purchase: the first can be used, the second is turned down until
  // another pack is bought.
  bags.mapBag.add(player, { id: SMALL.id, count: 2, expire: now() + 3 * DAY })
  // Already expired, so it is turned down whatever was bought.
  bags.mapBag.add(player, { id: LARGE.id, expire: now() - DAY })
}

export const uses: Uses = {
  VOUCHER(player, { id, expire }, count) {
    const [rechargeId = 0] = all.item[id]?.effectvalue ?? []
    const left = usesOf(player).get(rechargeId) ?? 0
    // Vouchers without an expiry have no time limit. Both checks come before the count is lowered,
    // so a refused use costs nothing.
    if (left < count || (expire && expire <= now())) return false
    usesOf(player).set(rechargeId, left - count)
    // The reward table holds each voucher's diamonds under the voucher's own item id.
    reward(player, id, count)
    return true
  },
}

/**
 * A count used down to 0 keeps its key, so the first list still names every pack bought today,
 * while the second tells how many purchases remain open.
 */
export const messages: Handlers = {
  'Role.MsgGetDailyRechargeListReq': (player) =>
    player.send('Role.MsgGetDailyRechargeListRsp', { list: [...usesOf(player).keys()] }),
  'Role.MsgGetVoucheUseCountReq': (player) =>
    player.send('Role.MsgGetVoucheUseCountRsp', {
      list: [...usesOf(player)].map(([id, count]) => ({ id, count })),
    }),
}
