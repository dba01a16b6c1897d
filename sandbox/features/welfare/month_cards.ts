// An older pair of cards, which only their own page sells.
import { DAY, dayStart, now } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { words } from '../../tables'
import { type Activities, ALWAYS, claimRow, claimsOf } from '../activity/activities'
import { prizes } from '../activity/prizes'
import { TAKEN } from '../item/claims'
import type { Products } from '../recharge/products'
import { purchasesOf } from '../recharge/purchases'

const MONTH_CARDS = 10145
/** The types of a claim, which are the places of the daily rows too. */
const [MONTH, LIFETIME] = [1, 2]
const [MONTH_PRODUCT, LIFETIME_PRODUCT] = [130, 131]
/**
 * The places follow the claim types, 80 diamonds a day for MONTH and 100 for LIFETIME, so the
 * order must match theirs.
 */
const DAILY = [80, 100]
const AT_ONCE = [300, 900] as const

/**
 * An end of 0 means never bought. A card that ran out keeps its old end, so it still counts as
 * bought in what is sent.
 */
const monthOf = state(() => ({ end: 0 }))
const hasLifetime = (player: Player) => purchasesOf(player, LIFETIME_PRODUCT) > 0

function push(player: Player) {
  const { end } = monthOf(player)
  const { status } = claimsOf(MONTH_CARDS)
  // Once the month card is over it shows as TAKEN, whatever its row says; with an end of 0 the
  // row's own status stands.
  player.send('Activity.MsgMonthCardInfoRsp', {
    monStatus: end && end <= now() ? TAKEN : status(player, MONTH),
    superStatus: status(player, LIFETIME),
    monEnd: end,
    monBuy: end > 0,
    superBuy: hasLifetime(player),
  })
}

/** No request asks for it. */
export function joined(player: Player) {
  if (monthOf(player).end || hasLifetime(player)) push(player)
}

export const midnight = joined

export const activities: Activities = {
  [MONTH_CARDS]: {
    days: ALWAYS,
    daily: true,
    rows: [...DAILY, ...AT_ONCE].map((diamonds) => ({ cond: [], reward: prizes({ diamonds }) })),
    // Only the first two rows can be reached. The AT_ONCE rows behind them fall through to false,
    // as their diamonds come with the purchase.
    reached: (player, _, pos) =>
      pos === MONTH ? monthOf(player).end > now() : pos === LIFETIME && hasLifetime(player),
  },
}

export const products: Products = {
  [MONTH_PRODUCT]: {
    name: words('钻石月卡', 'Monthly diamonds', '다이아 월간 카드'),
    price: 5,
    diamonds: AT_ONCE[0],
    row: { icon: 'cards/1' },
    grant(player) {
      // Today is the first of the 30 days. Buying again early adds to the time left: with 10 days
      // still to run the end moves to 40 days from today's start, while an expired end is ignored.
      monthOf(player).end = Math.max(dayStart(), monthOf(player).end) + 30 * DAY
      push(player)
    },
  },
  [LIFETIME_PRODUCT]: {
    name: words('钻石终身卡', 'Diamonds for life', '다이아 평생 카드'),
    price: 15,
    diamonds: AT_ONCE[1],
    row: { icon: 'cards/4' },
    once: true,
    grant: push,
  },
}

export const messages: Handlers = {
  'Activity.MsgMonthCardRwdReq'(player, { type }) {
    if (claimRow(player, MONTH_CARDS, type)) player.send('Activity.MsgMonthCardRwdRsp', { type })
  },
}
