/*
 * Keeps a 30-day calendar for each player, where the current day is signed for free, missed days
 * are made up for diamonds, and the number of signed days earns further prizes. Requests are
 * judged by standingOf, which reads through calendarOf, so an outdated calendar is replaced before
 * its days are looked at. Signing and claiming then change the kept sets, pay the prize and send
 * what changed.
 */
import { today } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { type Activities, ALWAYS } from '../activity/activities'
import { ladder, type Prizes, prizes } from '../activity/prizes'
import { charge, reward } from '../item/goods'
import { roleOf } from '../role/role'

const SIGN_IN = 10220
const DAYS = 30
/** The level of its button. Before it no day can be signed, or the locked page would pop up. */
const FROM_LEVEL = 3
/**
 * Charged in diamonds for a made-up day and also written to the table below, so both change
 * together.
 */
const REPAIR = 20
/** Kinds of rows. */
const [DAY, COUNT] = [1, 2]
const [AHEAD, DUE, DONE, MISSED] = [1, 2, 3, 4]

export const tables: Tables = { configvalue: { 10241: { content: `${REPAIR}` } } }

/**
 * One entry for each day of a week, growing with the week from 1. The seventh alternates: day 7
 * gives 1 purpleStandIn, day 14 gives 1 giftBox, day 21 gives 3 purpleStandIn, day 28 gives 2
 * giftBox.
 */
const WEEK: ((week: number) => Prizes)[] = [
  (week) => ({ coins: 10_000 * week }),
  (week) => ({ largeTonic: 3 * week }),
  (week) => ({ whetstone: 10 * week }),
  (week) => ({ diamonds: 30 * week }),
  (week) => ({ stardust: 10 * week }),
  (week) => ({ chest: week }),
  (week) => (week % 2 ? { purpleStandIn: week } : { giftBox: week / 2 }),
]

/** Every fourth day counts twice from a VIP level on. */
const CALENDAR = Array.from({ length: DAYS }, (_, i) => ({
  day: i + 1,
  vip: (i + 1) % 4 ? 0 : (i + 1) / 4,
  reward: prizes(WEEK[i % 7]!(1 + Math.floor(i / 7))),
}))
const VIP_TIMES = 2

const COUNTS = ladder(
  {
    3: { diamonds: 50 },
    7: { chest: 3 },
    12: { diamonds: 200 },
    16: { goldStandIn: 1 },
    21: { clangbug: 1 },
  },
  COUNT,
)

const keptOf = state(() => ({ first: today(), signed: new Set<number>(), taken: new Set<number>() }))
const maySign = (player: Player) => roleOf(player).lv >= FROM_LEVEL

/** It begins with the first day that is signed, so nobody has missed one before. A full one is followed by a fresh one. */
function calendarOf(player: Player) {
  const kept = keptOf(player)
  // While nothing is signed the first day moves along with today, so the calendar stays at day 1.
  // One begun on day 100 is replaced on day 130, and count prizes not taken by then go with it.
  if (!kept.signed.size || today() >= kept.first + DAYS)
    Object.assign(kept, { first: today(), signed: new Set(), taken: new Set() })
  return kept
}

function standingOf(player: Player) {
  const { first, signed, taken } = calendarOf(player)
  const now = today() - first + 1
  // If the calendar began two days ago, now is 3 and unsigned days 1 and 2 are missed. The level
  // only decides whether the current day is due.
  const unsigned = (day: number) => (day < now ? MISSED : day === now && maySign(player) ? DUE : AHEAD)
  return {
    day: now,
    sign: CALENDAR.map(({ day }) => ({ day, status: signed.has(day) ? DONE : unsigned(day) })),
    totalSign: COUNTS.map(({ cond: [, days = 0] }, i) => ({
      num: i + 1,
      status: taken.has(i + 1) ? DONE : signed.size >= days ? DUE : AHEAD,
    })),
  }
}

const push = (player: Player) => player.send('Activity.MsgActDailySignInfoRsp', standingOf(player))

const pushCounts = (player: Player) =>
  player.send('Activity.MsgUpDataActDailyTotalSign', { totalSign: standingOf(player).totalSign })

export const activities: Activities = {
  [SIGN_IN]: {
    days: ALWAYS,
    rows: [
      ...CALENDAR.map(({ day, vip, reward }) => ({ cond: [DAY, day, vip, vip ? VIP_TIMES : 1], reward })),
      ...COUNTS,
    ],
    progress: (player) => Number(maySign(player)),
    changed: push,
  },
}

/** Signs the first day that is in this state. */
function sign(player: Player, wanted: number, price = rewards()) {
  // find stops at the earliest match, so making up always fills the oldest gap first. The day is
  // found before charging, so a refusal costs nothing.
  const { day } = standingOf(player).sign.find(({ status }) => status === wanted) ?? {}
  if (!day) return player.refuse()
  if (!charge(player, price)) return
  const { vip, reward: gift } = CALENDAR[day - 1]!
  calendarOf(player).signed.add(day)
  // Day 8 asks for VIP 2 and then pays twice. A vip of 0 marks a plain day, which pays once at any
  // VIP level.
  reward(player, gift, vip && roleOf(player).vip >= vip ? VIP_TIMES : 1)
  pushCounts(player)
  player.send('Activity.MsgUpDataActDailySign', { sign: [{ day, status: DONE }] })
}

export function veteran(player: Player) {
  // Puts today at day 4 with days 2 and 3 missed. One day has to be signed, or calendarOf would
  // start the calendar afresh.
  Object.assign(keptOf(player), { first: today() - 3, signed: new Set([1]) })
}

export const messages: Handlers = {
  'Activity.MsgActDailySignInfoReq': push,
  'Activity.MsgActDailySignReq': (player) => sign(player, DUE),
  'Activity.MsgActDailyRepairSignReq': (player) => sign(player, MISSED, rewards([DIAMONDS, REPAIR])),
  'Activity.MsgActDailyTotalSignReq'(player, { num }) {
    // An unknown num finds no entry and is refused like one that is not due. Marking it taken
    // before paying makes a repeated request fail here.
    if (standingOf(player).totalSign[num - 1]?.status !== DUE) return player.refuse()
    calendarOf(player).taken.add(num)
    reward(player, COUNTS[num - 1]!.reward)
    pushCounts(player)
  },
}
