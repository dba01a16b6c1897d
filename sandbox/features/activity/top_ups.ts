/*
 * Rewards top-ups through six events that differ in how they measure the same payments. Most take
 * their progress from 'recharged'; SINGLE keeps the largest payment in largestOf, and STREAK
 * counts the days with enough paid. The helper topUps builds five of the six, and STREAK is
 * written out because its rows go by days. Four events share one pair of handlers, telling and
 * claiming, while STREAK and PREMIUM answer with messages of their own.
 */
import { DAY, startOfDay } from '../../clock'
import { did, total } from '../../deeds'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import type { Payment } from '../item/payments'
import { leastFor } from '../recharge/vip'
import { roleOf } from '../role/role'
import {
  type Activities,
  type Activity,
  ALWAYS,
  claimRow,
  isOpen,
  progressOf,
  statusesOf,
  windowOf,
} from './activities'
import { ladder, type Prizes, prizes } from './prizes'

const [SINGLE, ACCUMULATED, LIFETIME, DAILY, STREAK, PREMIUM] = [10042, 10043, 10186, 10215, 10364, 10335]

/** The diamonds of the smallest package. */
export const HANDFUL = 60

const largestOf = state(() => ({ diamonds: 0 }))

/**
 * Payments of 60, 300 and 60 leave 300 here, not 420: one payment has to reach a step of SINGLE by
 * itself. A payment made while the event is closed leaves the record alone.
 */
export function paid(player: Player, { diamonds }: Payment) {
  if (isOpen(SINGLE)) largestOf(player).diamonds = Math.max(largestOf(player).diamonds, diamonds)
}

/**
 * The two amounts add up to leastFor of the player's VIP level, with HANDFUL of it counted as paid
 * now. If the level took 300, for example, 240 would go ten days back and 60 to the present.
 */
export function veteran(player: Player) {
  did(player, 'recharged', HANDFUL)
  // What the VIP level took, before all events of today.
  did(player, 'recharged', leastFor(roleOf(player).vip) - HANDFUL, startOfDay(-10))
  // Set by hand, since did is not what fills largestOf.
  largestOf(player).diamonds = HANDFUL
}

/**
 * Cuts the window into steps of DAY and counts those in which the payments add up to HANDFUL.
 * Paying 60 on the first day and 300 on the third gives 2: a gap does no harm, and a large payment
 * still counts for one day. The steps run from the start of the window, so they match calendar
 * days if it starts at midnight.
 */
function daysPaid(player: Player): number {
  const { start, end } = windowOf(STREAK)
  let days = 0
  for (let day = start; day < end; day += DAY)
    if (total(player, 'recharged', day, day + DAY) >= HANDFUL) days++
  return days
}

const recordOf = (player: Player, actId: number) => ({
  actId,
  recharge: progressOf(player, actId),
  awdStatus: statusesOf(player, actId),
})

const pushStreak = (player: Player) =>
  player.send('Activity.MsgGetContinueRechargeDataRsp', {
    day: daysPaid(player),
    rwdStatus: statusesOf(player, STREAK),
  })

const pushPremium = (player: Player) => player.send('Activity.MsgValuePackRsp', recordOf(player, PREMIUM))

/**
 * Spreading more last lets an event replace the defaults, as SINGLE does with progress and PREMIUM
 * with changed.
 */
const topUps = (actId: number, steps: Record<number, Prizes>, more?: Partial<Activity>): Activities => ({
  [actId]: {
    rows: ladder(steps),
    progress: 'recharged',
    changed: (player) => player.send('Activity.MsgDailyRechargeInfoUpdate', recordOf(player, actId)),
    ...more,
  },
})

/**
 * The gift at index i belongs to paid day i + 1, so the order matters.
 */
const STREAK_DAYS: Prizes[] = [
  { diamonds: 30, tonic: 10 },
  { diamonds: 40, whetstone: 30, coins: 20_000 },
  { diamonds: 60, stardust: 40, coins: 30_000 },
  { diamonds: 80, mint: 15, coins: 40_000 },
  { duskoil: 1, diamonds: 120, chest: 1 },
]

/**
 * Each topUps call yields an object with one id, and the spreads merge them. Two entries with the
 * same id would leave just the later one.
 */
export const activities: Activities = {
  ...topUps(
    SINGLE,
    {
      60: { tonic: 20, coins: 20_000 },
      300: { chest: 1, stardust: 50, coins: 50_000 },
      600: { purpleStandIn: 1, mint: 20, largeTonic: 10, coins: 100_000 },
      1200: { glimmoth: 1, core: 20, lamp: 3, coins: 200_000 },
      3000: { clangbug: 1, giftBox: 2, lamp: 8, coins: 500_000 },
      6000: { grovestag: 1, goldStandIn: 2, giftBox: 4, coins: 1_000_000 },
    },
    { progress: (player) => largestOf(player).diamonds },
  ),
  ...topUps(ACCUMULATED, {
    60: { whetstone: 20, coins: 10_000 },
    300: { blueStandIn: 1, whetstone: 60, coins: 40_000 },
    1000: { purpleStandIn: 1, stardust: 100, mint: 30, coins: 80_000 },
    3000: { goldStandIn: 1, core: 30, chest: 3, coins: 200_000 },
    6000: { lakeshell: 1, lamp: 10, giftBox: 2, diamonds: 600 },
    12000: { umbrelle: 1, lamp: 20, giftBox: 4, diamonds: 1200 },
  }),
  ...topUps(
    LIFETIME,
    {
      60: { diamonds: 20, largeTonic: 2 },
      300: { diamonds: 60, mint: 10, chest: 1 },
      2000: { duskoil: 1, diamonds: 200, core: 15 },
      10000: { goldStandIn: 2, diamonds: 800, lamp: 10, giftBox: 2 },
      30000: { grovestag: 1, diamonds: 2000, lamp: 30, giftBox: 5 },
      60000: { umbrelle: 1, diamonds: 5000, goldStandIn: 5, giftBox: 10 },
    },
    { days: ALWAYS },
  ),
  ...topUps(
    DAILY,
    {
      60: { tonic: 5, coins: 5000 },
      300: { blueStandIn: 2, largeTonic: 10, coins: 20_000 },
      600: { core: 3, mint: 5, stardust: 8, coins: 50_000 },
      1200: { glimmoth: 1, giftBox: 1, lamp: 4, diamonds: 120 },
      2400: { purpleStandIn: 2, core: 15, lamp: 6, diamonds: 240 },
      5000: { goldStandIn: 1, giftBox: 3, lamp: 10, diamonds: 500 },
    },
    { daily: true },
  ),
  ...topUps(
    PREMIUM,
    {
      60: { chest: 1, tonic: 10, whetstone: 10 },
      500: { chest: 2, largeTonic: 8, whetstone: 50, stardust: 40 },
      1500: { giftBox: 1, chest: 3, mint: 25, core: 10 },
      4000: { giftBox: 3, goldStandIn: 1, lamp: 6, core: 25 },
      8000: { clangbug: 1, giftBox: 5, lamp: 12, chest: 8 },
      15000: { lakeshell: 1, giftBox: 8, goldStandIn: 3, core: 60 },
    },
    { changed: pushPremium },
  ),
  [STREAK]: {
    rows: STREAK_DAYS.map((gift, i) => ({ cond: [0, i + 1, 0, HANDFUL], reward: prizes(gift) })),
    progress: daysPaid,
    // Goes by position, since the last number of these rows is HANDFUL and not the day. The fifth
    // gift needs five paid days.
    reached: (player, _, day) => daysPaid(player) >= day,
    changed: pushStreak,
  },
}

/**
 * The same message serves four events, so the actId in the record tells them apart.
 */
const telling = (actId: number) => (player: Player) =>
  player.send('Activity.MsgDailySumCumSingleRsp', recordOf(player, actId))

const claiming =
  (actId: number) =>
  (player: Player, { pos }: { pos: number }) => {
    // The record is built after the claim, so it shows the new status.
    if (claimRow(player, actId, pos)) telling(actId)(player)
  }

export const messages: Handlers = {
  'Activity.MsgGetSingleRechargeInfoReq': telling(SINGLE),
  'Activity.MsgGetSingleRechargeAwdReq': claiming(SINGLE),
  'Activity.MsgGetSumRechargeInfoReq': telling(ACCUMULATED),
  'Activity.MsgGetSumRechargeAwdReq': claiming(ACCUMULATED),
  'Activity.MsgCumulativeInfoReq': telling(LIFETIME),
  'Activity.MsgCumulativeRwdReq': claiming(LIFETIME),
  'Activity.MsgGetDailyRechargeInfoReq': telling(DAILY),
  'Activity.MsgGetDailyRechargeAwdReq': claiming(DAILY),
  'Activity.MsgGetContinueRechargeDataReq': pushStreak,
  'Activity.MsgGetContinueRechargeRwdReq': (player, { pos }) => void claimRow(player, STREAK, pos),
  'Activity.MsgValuePackReq': pushPremium,
  'Activity.MsgValuePackAwdReq': (player, { pos }) => void claimRow(player, PREMIUM, pos),
}
