/*
 * Turns lantern paper or diamonds into lanterns, adds points for what is made, and trades lanterns
 * for prizes up to a limit per offer. Points are kept on the role and open the chests as they
 * grow, while the trades have a state of their own. The activity's rows tie this together: ranks,
 * chests, makings and offers form one list, and a row's place in it, from 1, is the id by which a
 * chest is claimed or an offer is bought. A request is checked first, then paid for, then
 * rewarded.
 */
import { dice } from '../../dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { DIAMONDS, type RewardList, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { type Activities, type ActivityRow, admit, claimRow, statusesOf } from '../activity/activities'
import { ladder, PRIZE, prizes } from '../activity/prizes'
import { rankRows, tenBest } from '../draws/draws'
import { charge, reward } from '../item/goods'
import type { Rankings } from '../rank/ranks'
import { changeRole, roleOf } from '../role/role'
import {
  BERRIES,
  FESTIVAL,
  FLOUR,
  MOON_SUGAR,
  PAPER,
  PAPER_LANTERN,
  PETALS,
  STAR_LANTERN,
  SYRUP,
} from './goods'

const CARNIVAL = 10377
/**
 * A row's condition starts with one of these kinds, and the code below tells chests from the other
 * rows by it.
 */
const [BOX, MAKING, SHOP] = [3, 4, 5]
const CRITICAL_CHANCE = 0.25

type Cost = [id: number, count: number]

/** By the request's type, from 1. */
const MAKINGS: { cost: Cost; product: RewardList; points: number }[] = [
  { cost: [DIAMONDS, 50], product: rewards([STAR_LANTERN, 1]), points: 20 },
  { cost: [PAPER, 2], product: rewards([PAPER_LANTERN, 1]), points: 10 },
]

const offer = (reward: RewardList, limit: number, ...costs: Cost[]) => ({ reward, limit, costs })
const OFFERS = [
  offer(rewards([FLOUR, 4], [SYRUP, 4]), 5, [PAPER_LANTERN, 1]),
  offer(rewards([BERRIES, 8]), 3, [PAPER_LANTERN, 1]),
  offer(rewards([PETALS, 1]), 5, [PAPER_LANTERN, 2]),
  offer(rewards([MOON_SUGAR, 1]), 5, [STAR_LANTERN, 1]),
  offer(prizes({ core: 3 }), 5, [PAPER_LANTERN, 3], [STAR_LANTERN, 2]),
  offer(prizes({ goldStandIn: 1 }), 2, [PAPER_LANTERN, 6], [STAR_LANTERN, 8]),
  offer(prizes({ umbrelle: 1 }), 1, [PAPER_LANTERN, 10], [STAR_LANTERN, 30]),
]

const BEFORE_OFFERS: ActivityRow[] = [
  ...rankRows({ umbrelle: 1 }, 'stardust', 200),
  ...ladder(
    {
      30: { coins: 10_000, tonic: 5 },
      100: { diamonds: 50, whetstone: 20 },
      200: { diamonds: 80, stardust: 40 },
      400: { diamonds: 120, core: 5 },
      800: { diamonds: 200, goldStandIn: 1 },
    },
    BOX,
  ),
  ...MAKINGS.map(({ cost, product }) => ({ cond: [MAKING, ...cost], reward: product })),
]
/**
 * Places count from 1, so the first offer stands one past the rows before it. The number serves as
 * the offer's id in messages and as its key in the trades, so both shift when a row is added or
 * removed above.
 */
const FIRST_OFFER = BEFORE_OFFERS.length + 1

const pointsOf = (player: Player) => roleOf(player).yuanxiaopoint
/** How often each offer was taken, by the place of its row. */
const tradesOf = state((): Record<number, number> => ({}))

/**
 * The place less one finds the row again. Offers lie beyond the end of BEFORE_OFFERS, so the
 * lookup gives undefined for them and the filter drops them along with ranks and makings.
 */
const pushBoxes = (player: Player) =>
  player.send('Activity.MsgActYXCrazeBoxInfoRsp', {
    point: pointsOf(player),
    rwdStatus: statusesOf(player, CARNIVAL).filter(({ pos }) => BEFORE_OFFERS[pos - 1]?.cond[0] === BOX),
  })

/**
 * Sends what is left, not what was taken: an offer with a limit of 5 that was taken twice shows 3.
 * An offer without an entry counts as taken 0 times.
 */
const offersOf = (player: Player) =>
  OFFERS.map(({ limit }, at) => ({
    id: FIRST_OFFER + at,
    count: limit - (tradesOf(player)[FIRST_OFFER + at] ?? 0),
  }))
const pushShop = (player: Player) =>
  player.send('Activity.MsgGetActYXCrazeShopRsp', { list: offersOf(player) })

/**
 * BEFORE_OFFERS has to come first, or FIRST_OFFER would point at the wrong row. An offer with two
 * costs packs them into two strings, ids and counts in the same order: the one for 3 cores ends in
 * '1811602,1811603', '3,2' and the limit 5.
 */
export const activities: Activities = {
  [CARNIVAL]: {
    ...FESTIVAL,
    rows: [
      ...BEFORE_OFFERS,
      ...OFFERS.map(({ reward, limit, costs }) => ({
        cond: [SHOP, 0, costs.map(([id]) => id).join(), costs.map(([, count]) => count).join(), limit],
        reward,
      })),
    ],
    progress: pointsOf,
    // Points are compared with the goal for chests alone. Ranks, makings and offers give false
    // here, whatever the player's points.
    reached: (player, { cond: [kind, goal] }) => kind === BOX && pointsOf(player) >= Number(goal),
    changed: pushBoxes,
  },
}

export const rankings: Rankings = { 142: tenBest(CARNIVAL, pointsOf, 450) }

export const tables: Tables = {
  configvalue: {
    10433: { content: `${PAPER_LANTERN}|${STAR_LANTERN}` },
    10435: { content: `${PRIZE.umbrelle}` },
  },
}

const SOLD_OUT = refusal('已经换完了', 'That one is sold out', '모두 교환했습니다')

export const messages: Handlers = {
  'Activity.MsgGetActYXCrazeBoxReq': pushBoxes,
  'Activity.MsgGetActYXCrazeBoxRwdReq': (player, { pos }) => void claimRow(player, CARNIVAL, pos),

  'Activity.MsgMakepActYXCrazePropReq'(player, { type }) {
    // Types start at 1, so 0 or anything past the list finds no making and is refused before a
    // cost is taken.
    const making = MAKINGS[type - 1]
    if (!making) return player.refuse()
    // The order matters: a player who is not admitted is not charged, and without payment no luck
    // is drawn and no points are added.
    if (!admit(player, CARNIVAL) || !charge(player, rewards(making.cost))) return
    // One draw decides both goods and points, and the cost stays the same. With luck, 2 sheets of
    // paper bring 2 paper lanterns and 20 points in place of 1 and 10.
    const multiple = dice.chance(CRITICAL_CHANCE) ? 2 : 1
    reward(player, making.product, multiple)
    // The role takes the new total, not the gain: 90 points and a lucky paper lantern make 90 + 2
    // * 10 = 110, which passes the chest at 100.
    changeRole(player, { yuanxiaopoint: pointsOf(player) + multiple * making.points })
    player.send('Activity.MsgMakepActYXCrazePropMultipleRsp', { multiple })
  },

  'Activity.MsgGetActYXCrazeShopReq': pushShop,
  'Activity.MsgGetActYXCrazeShopRwdReq'(player, { id }) {
    // The id of an earlier row gives a negative index, which finds nothing and is refused like an
    // id past the end.
    const wanted = OFFERS[id - FIRST_OFFER]
    const taken = tradesOf(player)[id] ?? 0
    if (!wanted) return player.refuse()
    if (taken >= wanted.limit) return player.refuse(SOLD_OUT)
    if (!admit(player, CARNIVAL) || !charge(player, rewards(...wanted.costs))) return
    // Counted once the payment has gone through, and before the shop is sent, so the list shows
    // the new remainder.
    tradesOf(player)[id] = taken + 1
    reward(player, wanted.reward)
    pushShop(player)
  },
}

const RULES: Texts[number] = [
  '用灯笼纸做纸灯笼得10积分，用钻石做星光灯笼得20积分。\n制作有机会暴击，灯笼和积分翻倍。\n积分可开启宝箱，前十名进入排行榜。\n灯笼可在商店兑换奖励。',
  'A paper lantern earns 10 points. A star lantern, made with diamonds, earns 20.\nNow and then luck strikes: twice the lanterns, twice the points.\nPoints open the chests, and the ten best makers are ranked.\nTrade your lanterns at the stall.',
  '종이 등불은 10포인트, 다이아로 만든 별빛 등불은 20포인트를 줍니다.\n가끔 대성공이 나오면 등불과 포인트가 두 배가 됩니다.\n포인트로 상자를 열고, 상위 10명이 랭킹에 오릅니다.\n등불은 상점에서 교환하세요.',
]

export const i18n: Texts = {
  1004006: RULES,
  1004008: ['灯会嘉年华', 'The lantern carnival', '등불 카니발'],
  1004009: ['剩余：${str0}', 'Left: ${str0}', '남음: ${str0}'],
  1004028: RULES,
  1004031: ['甜蜜嘉年华', 'The sweet fair', '달콤 카니발'],
}
