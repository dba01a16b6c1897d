/*
 * Sells one product that unlocks seven gifts, one more for each day from the payment on. `grant`
 * notes only the day of payment; `reached` works out from it which rows are due, and the player
 * claims them one by one.
 */
import { today } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import { words } from '../../tables'
import { type Activities, claimRow, isOpen, statusesOf } from '../activity/activities'
import type { Products } from './products'

const SEVEN_GIFTS = 10407
const PRODUCT = 221
/** Kinds of rows, and the kind of request that claims. */
const [PAYMENT, DAY] = [1, 2]
const CLAIM = 2

const GIFTS: [id: number, count: number][] = [
  [DIAMONDS, 300],
  [6052, 20],
  [COINS, 300_000],
  [6034, 100],
  [6063, 2],
  [DIAMONDS, 500],
  [1111, 1],
]

/**
 * No `day` means not paid. It is kept across days, since the gifts are counted from it.
 */
const paidOf = state((): { day?: number } => ({}))

/**
 * The slice drops the payment row, so the gifts must stay first in `rows`.
 */
const push = (player: Player) =>
  player.send('Activity.MsgActRechargeSignRsp', {
    rwdList: statusesOf(player, SEVEN_GIFTS).slice(0, GIFTS.length),
    recharge: paidOf(player).day !== undefined,
  })

export const activities: Activities = {
  [SEVEN_GIFTS]: {
    begins: 22,
    // Who pays on the last day still gets all seven.
    shownFor: GIFTS.length,
    rows: [
      ...GIFTS.map((gift, i) => ({ cond: [DAY, i + 1], reward: rewards(gift) })),
      { cond: [PAYMENT, PRODUCT], reward: [] },
    ],
    // The day of payment counts as day 1: paid on day 100, gift 1 is due on day 100 and gift 7 on
    // day 106. Unpaid, `Infinity` makes the difference minus infinity, so nothing is due. The
    // payment row is never reached.
    reached(player, { cond: [kind, number] }) {
      const { day = Infinity } = paidOf(player)
      return kind === DAY && today() - day + 1 >= Number(number)
    },
    changed: push,
  },
}

export const products: Products = {
  [PRODUCT]: {
    name: words('七日赠礼', 'Seven gifts', '7일 선물'),
    price: 5,
    once: true,
    // Sold only while the activity is open; `shownFor` then leaves time to claim.
    onSale: () => isOpen(SEVEN_GIFTS),
    grant(player) {
      paidOf(player).day = today()
    },
  },
}

export const messages: Handlers = {
  'Activity.MsgActRechargeSignReq'(player, { type, key }) {
    // Any type but CLAIM just asks for the state. A claim that fails sends nothing from here.
    if (type !== CLAIM || claimRow(player, SEVEN_GIFTS, key)) push(player)
  },
}
