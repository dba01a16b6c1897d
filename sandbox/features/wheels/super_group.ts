/*
 * Sells packs whose discount grows with the number bought by all players, and gives one spin of a
 * prize wheel with each. A purchase takes the full price, is counted, and only then has its
 * discount worked out and refunded along with the goods. Purchases and spins are kept for each
 * player, and the total is summed from them when needed. One request serves for all actions, told
 * apart by its key.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { type Activities, admit } from '../activity/activities'
import { type Prizes, prizes } from '../activity/prizes'
import { drawLots, handOut, lot, THIS_WEEK } from '../draws/draws'
import { charge, reward } from '../item/goods'
import { trainers } from '../role/role'

const SUPER_GROUP = 10400
/**
 * Values of key that ask for something other than a pack. They lie outside the packs' keys, which
 * run from 9 to 12.
 */
const [STATE, SPIN] = [0, -1]

const SECTORS = [
  lot(4, { goldStandIn: 1 }),
  lot(20, { coins: 20_000 }),
  lot(12, { core: 2 }),
  lot(18, { stardust: 10 }),
  lot(6, { lamp: 1 }),
  lot(18, { whetstone: 15 }),
  lot(8, { diamonds: 100 }),
  lot(14, { largeTonic: 2 }),
]

/** Purchases by all players, and the ten-thousandths of the price that are paid from there on. */
const STEPS = [
  { from: 10, paid: 9000 },
  { from: 50, paid: 8000 },
  { from: 100, paid: 7000 },
  { from: 200, paid: 6000 },
  { from: 500, paid: 5000 },
]

/**
 * byOthers is a fixed number of purchases added to the real ones, so a pack can start close to a
 * step or beyond it.
 */
const pack = (price: number, limit: number, byOthers: number, goods: Prizes) => ({
  price,
  limit,
  byOthers,
  goods: prizes(goods),
})

const FIRST_NAME = 1811301
/** Their rows follow the sectors'. */
const PACKS = [
  pack(100, 3, 49, { coins: 50_000, tonic: 10, whetstone: 20 }),
  pack(200, 2, 124, { core: 5, stardust: 20, mint: 10, largeTonic: 3 }),
  pack(400, 2, 8, { purpleStandIn: 2, blueStandIn: 5, glimmothFragment: 10 }),
  pack(800, 1, 199, { goldStandIn: 1, giftBox: 2, lamp: 2, core: 10, coins: 100_000 }),
].map((each, at) => ({ ...each, key: SECTORS.length + at + 1, name: FIRST_NAME + at }))

export const activities: Activities = {
  [SUPER_GROUP]: {
    days: THIS_WEEK,
    rows: [
      ...SECTORS.map(({ reward }) => ({ cond: [1], reward })),
      ...PACKS.map(({ name, limit, price, goods }, at) => ({
        cond: [2, at + 1, name, limit, price],
        reward: goods,
      })),
      { cond: [3, 0, ...STEPS.flatMap(({ from, paid }) => [paid, from])], reward: [] },
    ],
  },
}

const groupOf = state(() => ({ spins: 0, bought: new Map<number, number>() }))

/**
 * A player who has not bought the pack adds 0. It is summed anew on each call, so a purchase
 * counts as soon as it is in the map.
 */
const boughtByPlayers = (key: number) =>
  trainers().reduce((sum, player) => sum + (groupOf(player).bought.get(key) ?? 0), 0)

function sendState(player: Player) {
  const { spins, bought } = groupOf(player)
  const packList = PACKS.map(({ key, byOthers }) => {
    const limitBuy = bought.get(key) ?? 0
    return { key, limitBuy, buyCount: byOthers + boughtByPlayers(key) }
  })
  player.send('Activity.MsgActGroupBuyingSuperDataRsp', { drawCount: spins, packList })
}

function spin(player: Player) {
  // The spin is used up before the draw, and the count never falls below 0.
  if (groupOf(player).spins <= 0) return player.refuse()
  groupOf(player).spins -= 1
  const won = drawLots(SECTORS)
  handOut(player, won)
  sendState(player)
  player.send('Activity.MsgActGroupBuyingSuperDrawRsp', { key: SECTORS.indexOf(won[0]!) + 1 })
}

function buy(player: Player, key: number) {
  const group = groupOf(player)
  const wanted = PACKS.find((each) => each.key === key)
  // Counts this purchase as well, so it can be held against the limit and stored as it is once
  // paid.
  const own = 1 + (group.bought.get(key) ?? 0)
  if (!wanted || own > wanted.limit) return player.refuse()
  if (!charge(player, rewards([DIAMONDS, wanted.price]))) return
  group.bought.set(key, own)
  group.spins += 1
  // The purchase is already counted here, so it can reach a step itself: the first pack at 100
  // starts from 49, becomes the 50th and gets 20 diamonds back. findLast picks the highest step
  // reached only while STEPS stays in rising order.
  const step = STEPS.findLast(({ from }) => from <= wanted.byOthers + boughtByPlayers(key))
  // The pack at 400 starts from 8, so its first sale is the 9th, below all steps, and refunds
  // nothing; the next one refunds 40.
  const refund = step ? rewards([DIAMONDS, (wanted.price * (10_000 - step.paid)) / 10_000]) : []
  reward(player, [...wanted.goods, ...refund])
  // The number sold has changed for all, so each trainer gets the new state, the buyer included.
  trainers().forEach(sendState)
}

export const messages: Handlers = {
  'Activity.MsgActGroupBuyingSuperReq'(player, { key }) {
    // Asking for the state needs no admission; spinning and buying do.
    if (key === STATE) return sendState(player)
    if (!admit(player, SUPER_GROUP)) return
    if (key === SPIN) spin(player)
    else buy(player, key)
  },
}

export const i18n: Texts = {
  1004056: ['可转动：${str0}次', 'Spins: ${str0}', '남은 회전: ${str0}'],
  1004060: ['每人限购${str0}次', 'Limit: ${str0} each', '1인 ${str0}회 한정'],
  1004066: ['${str0}折', '${str0}% off', '${str0}% 할인'],
  1004069: ['超级团购', 'The big bargain', '슈퍼 공구'],
  1004070: [
    '全服购买同一礼包的次数越多，折扣越大。\n购买时先付原价，已达成折扣的差价会立即返还。\n每购买一个礼包，可以转动一次转盘。',
    'The more of a pack all trainers buy, the bigger its discount.\nYou pay the full price, and the discount reached so far is refunded at once.\nEvery pack you buy earns one spin of the wheel.',
    '모든 트레이너가 같은 패키지를 많이 살수록 할인이 커집니다.\n정가를 내면 달성한 할인만큼 즉시 환급됩니다.\n패키지를 살 때마다 룰렛을 한 번 돌릴 수 있습니다.',
  ],
  1004086: ['全服已购${str0}份', 'Sold so far: ${str0}', '전체 구매 ${str0}회'],
  1811301: ['旅行礼包', 'Traveller', '여행자'],
  1811302: ['培养礼包', 'Growth', '육성'],
  1811303: ['捕捉礼包', 'Catcher', '포획'],
  1811304: ['豪华礼包', 'Deluxe', '호화'],
}
