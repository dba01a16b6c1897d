/*
 * Keeps one of three eggs in front of the player, each with its own pool, and sells draws from it
 * or a change to another. The player's state holds the egg in front, when its time is up and the
 * diamonds spent, and the last of these is the ranking merit. Asking for the state starts the
 * clock; after that, the egg turns when its time has passed or when the player pays for it.
 */
import { HOUR, now } from '../../clock'
import { dice } from '../../dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { type Activities, admit, isOpen } from '../activity/activities'
import { charge } from '../item/goods'
import type { Rankings } from '../rank/ranks'
import { drawLots, handOut, lot, rankRows, THIS_WEEK, tenBest } from './draws'

const TWISTED_EGG = 10398
const [STATE, ONE, TEN, CHANGE] = [0, 1, 2, 3]
const PRICES = { [CHANGE]: 20, [ONE]: 100, [TEN]: 900 }
/** An egg stays in front for so long. */
const STAY = 2 * HOUR

/** Red, blue and yellow. */
// biome-ignore format: a table
const EGGS = [
  [lot(1, { grovestag: 1 }), lot(9, { lamp: 1 }), lot(20, { core: 3 }), lot(35, { largeTonic: 3 }), lot(35, { coins: 30_000 })],
  [lot(1, { lakeshell: 1 }), lot(9, { goldStandIn: 1 }), lot(20, { purpleStandIn: 1 }), lot(35, { mint: 8 }), lot(35, { stardust: 20 })],
  [lot(2, { clangbug: 1 }), lot(8, { giftBox: 1 }), lot(20, { diamonds: 150 }), lot(35, { chest: 2 }), lot(35, { whetstone: 20 })],
]

/** The time is 0 until the player has asked. */
const carouselOf = state(() => ({ num: 1, countDownTime: 0, consumeDiamonds: 0 }))

export const activities: Activities = {
  [TWISTED_EGG]: {
    days: THIS_WEEK,
    rows: [
      ...rankRows({ umbrelle: 1 }, 'lamp', 10),
      { cond: [3, PRICES[CHANGE]!, PRICES[ONE]!, PRICES[TEN]!], reward: [] },
      ...EGGS.flatMap((pool, egg) => pool.map(({ reward }) => ({ cond: [6, egg + 1], reward }))),
    ],
  },
}

/**
 * The strangers' spending goes down from 7200 by 800 for each place.
 */
export const rankings: Rankings = {
  144: tenBest(TWISTED_EGG, (player) => carouselOf(player).consumeDiamonds, 7200),
}

/**
 * Eggs are numbered from 1, so the number is shifted to 0 for the remainder and back. From egg 3,
 * one step gives 1 + (2 + 1) % 3 = 1. The full stay starts anew with each turn.
 */
function turn(player: Player, eggs: number) {
  const carousel = carouselOf(player)
  carousel.num = 1 + ((carousel.num - 1 + eggs) % EGGS.length)
  carousel.countDownTime = now() + STAY
  player.send('Activity.MsgActDrawCardSuperRefreshRsp', { ...carousel })
}

/** When its time is up the next egg comes by itself. */
export function settled(player: Player) {
  // A time of 0 means the clock hasn't started, and nothing turns then. However late this is
  // called, the egg moves by one and its new stay counts from now.
  const { countDownTime } = carouselOf(player)
  if (countDownTime && now() >= countDownTime && isOpen(TWISTED_EGG)) turn(player, 1)
}

export const messages: Handlers = {
  'Activity.MsgActDrawCardSuperReq'(player, { type }) {
    const carousel = carouselOf(player)
    if (type === STATE) {
      // Sets the time only while it is still 0, so asking again doesn't prolong the stay.
      carousel.countDownTime ||= now() + STAY
      return player.send('Activity.MsgActDrawCardSuperRsp', { ...carousel })
    }
    const price = PRICES[type]
    if (!price) return player.refuse()
    if (!admit(player, TWISTED_EGG) || !charge(player, rewards([DIAMONDS, price]))) return
    // Paid changes count towards the ranking as well as draws.
    carousel.consumeDiamonds += price
    // One or two steps among three eggs, so a paid change never lands on the same egg.
    if (type === CHANGE) return turn(player, 1 + dice.below(EGGS.length - 1))
    const rwdList = handOut(player, drawLots(EGGS[carousel.num - 1]!, type === TEN ? 10 : 1))
    player.send('Bag.MsgRewardUpdate', { list: rwdList })
    player.send('Activity.MsgActDrawCardSuperRwdListRsp', {
      rwdList,
      consumeDiamonds: carousel.consumeDiamonds,
    })
  },
}

export const i18n: Texts = {
  1004051: ['红蛋', 'Red egg', '빨간 알'],
  1004052: ['蓝蛋', 'Blue egg', '파란 알'],
  1004053: ['黄蛋', 'Yellow egg', '노란 알'],
  1004067: ['自动换蛋：', 'Next egg in ', '다음 알까지 '],
}
