/*
 * Offers four tries in a fixed order, each taking a price and giving back a random, larger number
 * of diamonds. The wins are kept in a list whose length says which try comes next, and VIP level
 * and recharged diamonds hold back the later ones.
 */
import { dice } from '../../dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { type Activities, admit, progressOf } from '../activity/activities'
import { PRIZE } from '../activity/prizes'
import { THIS_WEEK } from '../draws/draws'
import { charge, give } from '../item/goods'
import { strollers } from '../map/strollers'
import { roleOf } from '../role/role'

const FORTUNE_CAT = 10357

/** Each returns more than its price. */
const TRIES = [
  { price: 0, mint: 0, most: 88, recharge: 0 },
  { price: 100, mint: 0, most: 288, recharge: 0 },
  { price: 300, mint: 5, most: 888, recharge: 0 },
  { price: 1000, mint: 0, most: 2888, recharge: 300 },
]

/**
 * Must gain one entry for each finished try and lose none, since its length picks the next of
 * TRIES.
 */
const winsOf = state((): number[] => [])

const sendState = (player: Player) =>
  player.send('Activity.MsgGetFortuneCatMainDataRsq', {
    pos: winsOf(player).length + 1,
    rechargeDiamons: progressOf(player, FORTUNE_CAT),
  })

export const activities: Activities = {
  [FORTUNE_CAT]: {
    days: THIS_WEEK,
    begins: 3,
    progress: 'recharged',
    changed: sendState,
    rows: TRIES.map(({ price, mint, most, recharge }, at) => ({
      cond: [at + 1, DIAMONDS, price, mint && PRIZE.mint, mint, price + 1, most, 0, recharge],
      reward: [],
    })),
  },
}

export const messages: Handlers = {
  'Activity.MsgGetFortuneCatMainDataReq': sendState,

  'Activity.MsgGetFortuneCatBroadcastReq'(player) {
    const own = winsOf(player).map((diamonds) => ({ name: roleOf(player).name, diamonds }))
    const others = strollers
      .slice(0, 8)
      .map(({ look }, at) => ({ name: look.name, diamonds: 2760 - 317 * at }))
    // map has made a new list, so reversing it to put the latest win first leaves the kept order
    // alone.
    player.send('Activity.MsgGetFortuneCatBroadcastRsp', { list: [...own.reverse(), ...others] })
  },

  'Activity.MsgGetFortuneDiamondsReq'(player) {
    if (!admit(player, FORTUNE_CAT)) return
    const wins = winsOf(player)
    const next = TRIES[wins.length]
    // The first two tries need no VIP level, the third needs 1, and the fourth needs 2 and 300
    // recharged. After the fourth, next is undefined and the request is refused.
    if (!next || roleOf(player).vip < wins.length - 1 || progressOf(player, FORTUNE_CAT) < next.recharge)
      return player.refuse()
    if (!charge(player, rewards([DIAMONDS, next.price], [PRIZE.mint, next.mint]))) return
    // below stays under its argument, so the second try gives from 101 to 288 for its 100.
    const diamonds = next.most - dice.below(next.most - next.price)
    wins.push(diamonds)
    give(player, DIAMONDS, diamonds)
    player.send('Activity.MsgGetFortuneDiamondsRsp', { diamonds })
    sendState(player)
  },
}

export const i18n: Texts = {
  1003849: [
    '已招财${str0}次，提升VIP等级后可以继续',
    'Raise your VIP level to go beyond ${str0} tries',
    '${str0}회를 넘기려면 VIP 레벨을 올려야 합니다',
  ],
  1003852: ['剩余次数：${str0}', 'Tries left: ${str0}', '남은 횟수: ${str0}'],
}
