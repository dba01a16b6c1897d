/*
 * Rewards a player's first payments in two separate activities and adds extra diamonds to the
 * first purchase among four tiers. The first gift opens with any payment, the other with a
 * purchase of one of those tiers. Both conditions are worked out from recorded totals, so no flag
 * is kept here, and those records must be up to date before a payment is handled.
 */
import { total } from '../../deeds'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { tables as all, type Tables } from '../../tables'
import { type Activities, ALWAYS, claimRow, claimsOf } from '../activity/activities'
import { PRIZE, prizes } from '../activity/prizes'
import { reward } from '../item/goods'
import type { Payment } from '../item/payments'
import { purchasesOf } from '../recharge/purchases'

const [FIRST_GIFT, FIRST_CHARGE] = [10062, 10227]
const TIERS = [105, 106, 107, 108]

/**
 * The three cards shown have consecutive ids, starting at that of duskoil.
 */
export const tables: Tables = {
  firstrechange: { 1: { image: 'meadow', showcard: [0, 1, 2].map((form) => PRIZE.duskoil + form) } },
  configvalue: { 10348: { content: `${PRIZE.grovestag}` } },
}

export const i18n: Texts = { 1003067: ['${str0}钻石', '${str0} diamonds', '다이아 ${str0}'] }

/**
 * Adds up the purchases of all four tiers: one of 105 and two of 107 make 3.
 */
const tiersPaid = (player: Player) => TIERS.reduce((sum, id) => sum + purchasesOf(player, id), 0)

const pushGift = (player: Player) =>
  player.send('Activity.MsgNewRechargeInfoRsp', { status: [claimsOf(FIRST_GIFT).status(player, 1)] })

const pushCharge = (player: Player) =>
  player.send('Activity.MsgFirstRechargeInfoRsp', {
    status: Number(tiersPaid(player) > 0),
    rwdStatus: claimsOf(FIRST_CHARGE).status(player, 1),
  })

export const activities: Activities = {
  [FIRST_GIFT]: {
    days: ALWAYS,
    rows: [{ cond: [1], reward: prizes({ duskoil: 1, diamonds: 100, largeTonic: 10, coins: 50_000 }) }],
    // Any payment counts here, even one outside the four tiers.
    reached: (player) => total(player, 'paid') > 0,
    changed: pushGift,
  },
  [FIRST_CHARGE]: {
    days: ALWAYS,
    rows: [{ cond: [1], reward: prizes({ grovestag: 1, giftBox: 1, stardust: 50, coins: 100_000 }) }],
    // Narrower than the first gift: a purchase outside TIERS leaves this one closed.
    reached: (player) => tiersPaid(player) > 0,
    changed: pushCharge,
  },
}

/** The first tier brings what its multiplier has over that of any first purchase. */
export function paid(player: Player, { rechargeId, diamonds }: Payment) {
  // A sum of 1 means that this purchase is the first, so it must have been counted before this
  // runs. It is the first over all tiers together: after one of 105, a first purchase of 106
  // brings nothing here.
  if (!TIERS.includes(rechargeId) || tiersPaid(player) !== 1) return
  // Without times the multiplier is 1, and without newtimes it equals times, which makes the
  // difference 0. With times 2 and newtimes 3, a payment of 60 diamonds brings 60 more.
  const { times = 1, newtimes = times } = all.recharge[rechargeId]!
  reward(player, rewards([DIAMONDS, diamonds]), newtimes - times)
}

export const messages: Handlers = {
  'Activity.MsgNewRechargeInfoReq': pushGift,
  'Activity.MsgFirstRechargeInfoReq': pushCharge,
  'Activity.MsgGetNewRechargeRwdReq'(player, { pos }) {
    // The answer with result true goes out after a claim that succeeded, and a failed one sends
    // nothing from here.
    if (claimRow(player, FIRST_GIFT, pos))
      player.send('Activity.MsgGetNewRechargeRwdRsp', { result: true, pos })
  },
  'Activity.MsgGetFirstRechargeRwdReq': (player) => void claimRow(player, FIRST_CHARGE, 1),
}
