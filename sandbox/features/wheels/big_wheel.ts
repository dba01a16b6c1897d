/*
 * Runs a wheel that sells draws for diamonds, pays points for a shop with each one, and feeds a
 * fifth of the price into a diamond pool. A draw charges first, then adds to the spending and the
 * pool, draws the lots and lets redeem turn each into what goes into the bag. Spending feeds the
 * ranking, and paid adds the extra diamonds while a won top-up bonus lasts. The same wheel state
 * serves all of these, and sendState reports it after each change made by a request.
 */
import type { Activity } from '../../../src/protocol'
import { HOUR, now } from '../../clock'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, DIAMONDS, type RewardList, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { type Activities, admit } from '../activity/activities'
import { PRIZE } from '../activity/prizes'
import { drawLots, type Lot, lot, rankRows, THIS_WEEK, tenBest } from '../draws/draws'
import { charge, reward } from '../item/goods'
import { about, item } from '../item/items'
import { strollers } from '../map/strollers'
import type { Rankings } from '../rank/ranks'
import { roleOf } from '../role/role'
import { buyWare, type Shops, shopOf, type Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'

const BIG_WHEEL = 10356
const [POINTS, JACKPOT, TOP_UP_BONUS] = [22, 8809, 1811201]
const SHOP = 136
const LEAST_LEVEL = 12
/**
 * A request's type is the place in this list counted from 1. Ten draws at once cost 900 instead of
 * 1000.
 */
const DRAWS = [
  { times: 1, price: 100 },
  { times: 10, price: 900 },
]
const POINTS_A_DRAW = 10
/** In ten-thousandths: of the pool, and of what is bought. */
const [JACKPOT_SHARE, BONUS_SHARE] = [1000, 2000]

const RANKS = rankRows({ duskoil: 1 }, 'core', 30)
/**
 * The weights add up to 100, so each reads as a percentage. The order matters too, since a won
 * prize is reported by its place here.
 */
const POOL = [
  lot(2, [JACKPOT, 1]),
  lot(16, { coins: 30_000 }),
  lot(12, { core: 2 }),
  lot(8, { glimmothFragment: 5 }),
  lot(16, { stardust: 15 }),
  lot(5, [TOP_UP_BONUS, 1]),
  lot(14, { largeTonic: 3 }),
  lot(3, { goldStandIn: 1 }),
  lot(14, { mint: 8 }),
  lot(10, { diamonds: 120 }),
]
/** Prizes up to this weight are told to everybody. */
const RARE = 5

export const shops: Shops = { [SHOP]: {} }
export const wares: Wares = shelf(SHOP, 1811201, [
  [PRIZE.largeTonic, 5, POINTS, 20, { limit: 10 }],
  [PRIZE.core, 5, POINTS, 50, { limit: 3 }],
  [PRIZE.lamp, 1, POINTS, 80, { limit: 1 }],
  [PRIZE.glimmothFragment, 10, POINTS, 150, { limit: 5 }],
  [PRIZE.goldStandIn, 1, POINTS, 300, { limit: 2 }],
  [PRIZE.grovestag, 1, POINTS, 1000, { limit: 1 }],
])

export const tables: Tables = {
  configvalue: { 10402: { content: String(LEAST_LEVEL) } },
  item: {
    [JACKPOT]: item('PROP', 7, 'crown-2', ['奖池大奖', 'Jackpot', '잭팟'], {
      ...about(
        '立即获得奖池中10%的钻石。',
        'Wins 10% of the diamonds in the prize pool at once.',
        '누적 상금의 10%를 즉시 받습니다.',
      ),
      effecttype: 'GOLDRETURN',
      effectvalue: [JACKPOT_SHARE],
    }),
    [TOP_UP_BONUS]: item('PROP', 6, 'piggy-2', ['充值返利', 'Top-up bonus', '충전 보너스'], {
      ...about(
        '一小时内充值，额外获得20%的钻石。',
        'For one hour, every top-up brings 20% more diamonds.',
        '1시간 동안 충전하면 다이아를 20% 더 받습니다.',
      ),
      effecttype: 'RECHARGERETURN',
      effectvalue: [BONUS_SHARE],
    }),
  },
}

/**
 * The prizes have to follow the ranks directly and in the order of POOL, because sendState works
 * out their row numbers from that.
 */
export const activities: Activities = {
  [BIG_WHEEL]: {
    days: THIS_WEEK,
    rows: [
      ...RANKS,
      ...POOL.map(({ reward }) => ({ cond: [3], reward })),
      { cond: [4, DRAWS[0]!.price, DRAWS[1]!.times, DRAWS[1]!.price], reward: [] },
      ...Object.keys(wares).map((id) => ({ cond: [5, Number(id)], reward: [] })),
    ],
  },
}

/**
 * Each player has a pool of their own, which starts at 12,800. The list of winners starts with
 * four made-up entries, so it is never empty.
 */
const wheelOf = state(() => ({
  spent: 0,
  pool: 12_800,
  returnEnd: 0,
  winners: [PRIZE.goldStandIn, JACKPOT, TOP_UP_BONUS, PRIZE.goldStandIn].map(
    (id, at): Activity.WheelMsgData => ({
      servId: 1 + (at % 3),
      roleName: strollers[at]!.look.name,
      reward: { id, count: id === JACKPOT ? 1422 : 1 },
    }),
  ),
}))

export const rankings: Rankings = { 136: tenBest(BIG_WHEEL, (player) => wheelOf(player).spent, 7200) }

/**
 * Won lots become row numbers counted from 1, after the ranks. indexOf compares by identity, so
 * won must hold the very objects of POOL, not copies. The winners are kept newest first, and only
 * the first 20 are sent.
 */
function sendState(player: Player, won: readonly Lot[] = []) {
  const { pool, returnEnd, winners } = wheelOf(player)
  player.send('Activity.MsgCrossWheelUpdate', {
    returnEnd,
    goldPool: pool,
    msgList: winners.slice(0, 20),
    cashList: shopOf(player, SHOP).list.map(({ id, buyNum = 0 }) => ({ itemId: id, leftTimes: buyNum })),
    rwdList: won.map((each) => RANKS.length + POOL.indexOf(each) + 1),
  })
}

/** What a prize puts into the bag; the two shares take effect at once. */
function redeem(player: Player, { reward, weight }: Lot): RewardList {
  const wheel = wheelOf(player)
  const prize = amountsOf(reward)[0]!
  // The jackpot's size is fixed before the pool shrinks and is rounded down: a pool of 12,820 pays
  // 1282. Other prizes keep their own count.
  const count = prize.id === JACKPOT ? Math.floor((wheel.pool * JACKPOT_SHARE) / 10_000) : prize.count
  // With the weights above, this covers the jackpot, the top-up bonus and goldStandIn. The entry
  // shows the diamonds actually paid, not one jackpot item.
  if (weight <= RARE)
    wheel.winners.unshift({
      servId: player.server,
      roleName: roleOf(player).name,
      reward: { ...prize, count },
    })
  if (prize.id === JACKPOT) {
    // A second jackpot in the same ten draws takes its share of what is left: 12,980 pays 1298,
    // and the remaining 11,682 pays 1168.
    wheel.pool -= count
    return rewards([DIAMONDS, count])
  }
  if (prize.id !== TOP_UP_BONUS) return reward
  // A running bonus is lengthened, so two wins in a row give two hours; one that is over starts
  // again from now.
  wheel.returnEnd = Math.max(now(), wheel.returnEnd) + HOUR
  // The bonus is already at work through returnEnd, so no item goes into the bag.
  return []
}

export const messages: Handlers = {
  'Activity.MsgCrossWheelInfoReq': (player) => sendState(player),

  'Activity.MsgCrossWheelDrawReq'(player, { type }) {
    const draw = DRAWS[type - 1]
    if (!draw || roleOf(player).lv < LEAST_LEVEL) return player.refuse()
    // The price is taken last, after the request has passed the other checks.
    if (!admit(player, BIG_WHEEL) || !charge(player, rewards([DIAMONDS, draw.price]))) return
    wheelOf(player).spent += draw.price
    // The pool grows before the lots are drawn, so a jackpot already includes a share of this
    // price. Both prices divide evenly by 5, adding 20 or 180.
    wheelOf(player).pool += draw.price / 5
    const won = drawLots(POOL, draw.times)
    reward(player, [
      ...won.flatMap((each) => redeem(player, each)),
      ...rewards([POINTS, POINTS_A_DRAW * draw.times]),
    ])
    // Comes after the prizes are redeemed, so the pool, the end of the bonus and the winners sent
    // already include this draw.
    sendState(player, won)
  },

  'Activity.MsgCrossWheelCashReq'(player, { itemId }) {
    if (!wares[itemId]) return player.refuse()
    if (admit(player, BIG_WHEEL) && buyWare(player, itemId, 1)) sendState(player)
  },
}

export function paid(player: Player, { diamonds }: { diamonds: number }) {
  // A top-up of 500 brings 100 more. Below 5 diamonds the share rounds down to 0 and nothing is
  // given.
  const bonus = Math.floor((diamonds * BONUS_SHARE) / 10_000)
  if (bonus && now() < wheelOf(player).returnEnd) reward(player, rewards([DIAMONDS, bonus]))
}

export const i18n: Texts = {
  1003009: ['排行', 'Ranking', '랭킹'],
  1003829: ['转盘', 'Wheel', '룰렛'],
  1003830: ['商店', 'Shop', '상점'],
  1003835: [
    '${str0} ${str1} 抽中了${str2}',
    '${str0} ${str1} won: ${str2}',
    '${str0} ${str1} 님 ${str2} 당첨',
  ],
  1003838: ['第${str0}名', 'No. ${str0}', '${str0}위'],
  1003839: ['转盘积分不足', 'Not enough wheel points', '룰렛 포인트가 부족합니다'],
  1003840: ['兑换次数已用完', 'You’ve bought all of these', '더 이상 교환할 수 없습니다'],
  1003841: [
    '每次抽奖必得转盘上的一份奖品和10点转盘积分，积分可在商店兑换。\n消耗钻石的五分之一进入奖池，抽中大奖可得奖池的10%。\n消耗钻石最多的十位训练师进入排行榜。',
    'Every draw wins a prize on the wheel and 10 wheel points for the shop.\nA fifth of the diamonds spent goes into the pool, and the jackpot pays 10% of it.\nThe ten trainers who spend the most make the ranking.',
    '뽑을 때마다 룰렛의 경품 하나와 상점에서 쓰는 룰렛 포인트 10점을 받습니다.\n사용한 다이아의 5분의 1이 상금으로 쌓이고, 잭팟은 그 10%를 줍니다.\n가장 많이 쓴 트레이너 10명이 랭킹에 오릅니다.',
  ],
  1003871: [
    '${str0} ${str1} 抽中了${str2}，获得${str3}钻石',
    '${str0} ${str1} hit the ${str2}: ${str3} diamonds',
    '${str0} ${str1} 님 ${str2} 당첨, 다이아 ${str3}개',
  ],
}
