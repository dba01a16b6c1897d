/*
 * Sells hammers for diamonds and spends them on eggs, one or ten at a time, with a prize for each
 * hit. The number of hammers swung is the one thing kept for the event; it is both the ranking
 * merit and the total sent to the client. Hammers themselves are ordinary goods in the bag.
 * Opening an egg checks the type and admission, settles diamonds and hammers, counts the hits, and
 * then draws the prizes and answers with the new standing.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { type Activities, admit } from '../activity/activities'
import { charge, give, held } from '../item/goods'
import { about, item } from '../item/items'
import type { Rankings } from '../rank/ranks'
import { drawLots, handOut, lot, rankRows, THIS_WEEK, tenBest } from './draws'

const GOLDEN_EGG = 10223
export const HAMMER = 8380
const PRICE = rewards([DIAMONDS, 50])
/** Hammers and prizes of one hit and of ten. */
const HITS = [1, 10]

/** The first of them are shown off on the page. */
const POOL = [
  lot(1, { grovestag: 1 }),
  lot(3, { goldStandIn: 1 }),
  lot(4, { giftBox: 1 }),
  lot(6, { lamp: 1 }),
  lot(6, { diamonds: 200 }),
  lot(10, { core: 2 }),
  lot(12, { mint: 5 }),
  lot(14, { largeTonic: 2 }),
  lot(14, { stardust: 10 }),
  lot(15, { whetstone: 10 }),
  lot(15, { coins: 20_000 }),
]
/**
 * Pool rows with an index below this get a 1 in their condition and the others a 2, so the order
 * of the pool decides what is shown off.
 */
const SHOWN_OFF = 5

const eggOf = state(() => ({ swung: 0 }))

export const tables: Tables = {
  goldeneggs: { 1: { price: PRICE, cost: HITS } },
  item: {
    [HAMMER]: item(
      'PROP',
      4,
      'hammer-2',
      ['金锤', 'Golden hammer', '황금 망치'],
      about('一锤砸开一枚金蛋。', 'One swing breaks one golden egg.', '한 번 휘둘러 황금 알 하나를 깹니다.'),
    ),
  },
}

export const activities: Activities = {
  [GOLDEN_EGG]: {
    days: THIS_WEEK,
    rows: [
      ...rankRows({ lakeshell: 1 }, 'core', 30),
      ...POOL.map(({ reward }, at) => ({ cond: [2, 0, 0, 0, at < SHOWN_OFF ? 1 : 2], reward })),
    ],
  },
}

/**
 * The strangers' merits go down evenly from 72 by 8 for each place, so the ninth has 8.
 */
export const rankings: Rankings = { 105: tenBest(GOLDEN_EGG, (player) => eggOf(player).swung, 72) }

const standingOf = (player: Player) => ({
  totalConsume: eggOf(player).swung,
  curItemNum: held(player, HAMMER),
})

export const messages: Handlers = {
  'Activity.MsgGoldenEggInfoReq': (player) => player.send('Activity.MsgGoldenEggInfoRsp', standingOf(player)),

  'Activity.MsgBuyGoldenHarmmerReq'(player, { count }) {
    if (!admit(player, GOLDEN_EGG) || !charge(player, PRICE, count)) return
    give(player, HAMMER, count)
    player.send('Activity.MsgBuyGoldenHarmmerRsp', { result: true, curItemNum: held(player, HAMMER) })
  },

  'Activity.MsgOpenGoldenEggReq'(player, { type, autoBuy }) {
    // Type 1 gives one hit and type 2 gives ten; another type finds nothing and is refused.
    const hits = HITS[type - 1]
    if (!hits) return player.refuse()
    if (!admit(player, GOLDEN_EGG)) return
    // Only the shortfall is bought: for ten hits with 4 hammers held, 6 are paid for in diamonds
    // and 4 taken from the bag. Without auto-buy this is 0, and the full number has to come from
    // the bag.
    const bought = autoBuy ? Math.max(0, hits - held(player, HAMMER)) : 0
    if (bought && !charge(player, PRICE, bought)) return
    // Bought hammers never enter the bag, so they are subtracted here. After a purchase the rest
    // is exactly what the player holds, so diamonds aren't spent on a hit that then fails for want
    // of hammers.
    if (!charge(player, rewards([HAMMER, hits - bought]))) return
    // Hammers bought on the spot count for the ranking just like those from the bag.
    eggOf(player).swung += hits
    const rwdList = handOut(player, drawLots(POOL, hits))
    player.send('Activity.MsgOpenGoldenEggRsp', { result: true, rwdList, ...standingOf(player) })
  },
}

export function veteran(player: Player) {
  give(player, HAMMER, 3)
}

export const i18n: Texts = {
  1003154: ['砸金蛋', 'The golden egg', '황금 알'],
  1003155: ['${str0} - ${str1}', '${str0} – ${str1}', '${str0} ~ ${str1}'],
  1003169: [
    '每砸一次消耗一把金锤，必得一份奖品。\n勾选自动购买后，缺少的金锤会用钻石补齐。\n用掉金锤最多的十位训练师进入排行榜。',
    'Each hit takes one golden hammer and always wins a prize.\nWith auto-buy, any hammers you lack are paid for in diamonds.\nThe ten trainers who swing the most hammers make the ranking.',
    '한 번 칠 때마다 황금 망치 1개를 쓰고 반드시 경품을 받습니다.\n자동 구매를 켜면 부족한 망치를 다이아로 삽니다.\n망치를 가장 많이 쓴 트레이너 10명이 랭킹에 오릅니다.',
  ],
  1003203: ['金锤不足', 'Not enough hammers', '망치가 부족합니다'],
  1004042: ['还可购买：${str0}/${str1}', 'Left to buy: ${str0}/${str1}', '구매 가능: ${str0}/${str1}'],
}
