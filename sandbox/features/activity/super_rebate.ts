/*
 * Runs a small shop with its own currency, POINTS. A payment earns points while the event is open,
 * a daily check-in adds FOR_SIGNING, and the offers are bought with them. Stock is kept per
 * player, and both requests end by pushing the new state.
 */
import type { Handlers } from '../../game'
import { daily, type Player, state } from '../../player'
import { rewards } from '../../rewards'
import { charge, give, reward } from '../item/goods'
import type { Payment } from '../item/payments'
import { type Activities, admit, isOpen } from './activities'
import { SOLD_OUT } from './god_beast'
import { PRIZE } from './prizes'

const SUPER_REBATE = 10363
const POINTS = 23
const FOR_SIGNING = 100

/**
 * A request names an offer by its index plus one, and leftOf relies on the same order. Buying
 * everything takes 9,980 points.
 */
const OFFERS = [
  { id: PRIZE.tonic, count: 10, price: 40, limit: 2 },
  { id: PRIZE.coins, count: 50_000, price: 100, limit: 10 },
  { id: PRIZE.whetstone, count: 50, price: 180, limit: 5 },
  { id: PRIZE.mint, count: 20, price: 400, limit: 3 },
  { id: PRIZE.giftBox, count: 1, price: 900, limit: 2 },
  { id: PRIZE.lakeshell, count: 1, price: 5000, limit: 1 },
]

/**
 * The stock is not renewed with the day, unlike the check-in below.
 */
const leftOf = state(() => OFFERS.map(({ limit }) => limit))
const todayOf = daily(() => ({ sign: false }))

const push = (player: Player) =>
  player.send('Activity.MsgSuperRebateSignRsp', {
    sign: todayOf(player).sign,
    shopData: leftOf(player).map((count, i) => ({ id: i + 1, count })),
  })

export const activities: Activities = {
  [SUPER_REBATE]: {
    rows: OFFERS.map(({ id, count, price }) => ({ cond: [0, 0, id, count, price], reward: [] })),
    changed: push,
  },
}

/**
 * One point for each diamond paid for.
 */
export function paid(player: Player, { diamonds }: Payment) {
  if (isOpen(SUPER_REBATE)) give(player, POINTS, diamonds)
}

export const messages: Handlers = {
  'Activity.MsgSuperRebateSignReq': push,
  'Activity.MsgSignSuperRebateSignReq'(player) {
    if (todayOf(player).sign) return player.refuse()
    if (!admit(player, SUPER_REBATE)) return
    todayOf(player).sign = true
    reward(player, rewards([POINTS, FOR_SIGNING]))
    push(player)
  },
  'Activity.MsgGetSuperRebateRwdReq'(player, { id }) {
    const offer = OFFERS[id - 1]
    if (!offer) return player.refuse()
    // Tested before the charge, so a sold-out offer costs no points.
    if (!leftOf(player)[id - 1]) return player.refuse(SOLD_OUT)
    if (!admit(player, SUPER_REBATE) || !charge(player, rewards([POINTS, offer.price]))) return
    // Reached once the points are paid; a failed charge leaves the stock as it was.
    leftOf(player)[id - 1]! -= 1
    reward(player, rewards([offer.id, offer.count]))
    push(player)
  },
}
