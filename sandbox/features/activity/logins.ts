/*
 * Records the days on which a player was there and turns them into progress for two login events.
 * Both read the same set of midnights: SEVEN_DAYS counts the days since its window opened, while
 * STREAK looks for the longest unbroken run. Because a day is stored as its midnight, joining
 * twice on one day adds nothing.
 */
import { DAY, dayStart } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { type Activities, claimRow, statusesOf, windowOf } from './activities'
import { ladder } from './prizes'

const [SEVEN_DAYS, STREAK] = [10354, 10406]

/** The midnights of the days on which the player was there. */
export const visitsOf = state(() => new Set<number>())

export const joined = (player: Player) => void visitsOf(player).add(dayStart())

export function midnight(player: Player) {
  if (player.online) joined(player)
}

/**
 * Adds the two days before today but not today itself, so a join today makes a run of three,
 * provided the window reaches back that far.
 */
export function veteran(player: Player) {
  for (const ago of [2, 1]) visitsOf(player).add(dayStart() - ago * DAY)
}

/**
 * Visits from before the event opened stay in the set but do not count here.
 */
const visitsDuring = (player: Player, actId: number) =>
  [...visitsOf(player)].filter((day) => day >= windowOf(actId).start)

/**
 * Tries each visit as the start of a run and keeps the longest: days 1, 2, 4, 5 and 6 give runs of
 * 2, 1, 3, 2 and 1, so 3. A gap later on cannot lower the result. The 0 covers a player without
 * visits.
 */
function longestStreak(player: Player): number {
  const days = visitsDuring(player, STREAK)
  const runFrom = (day: number): number => (days.includes(day) ? 1 + runFrom(day + DAY) : 0)
  return Math.max(0, ...days.map(runFrom))
}

const weekOf = (player: Player, actId: number) => ({
  weekInfo: statusesOf(player, actId).map(({ pos, status }) => ({ day: pos, status })),
})
const pushSevenDays = (player: Player) =>
  player.send('Activity.MsgWeekLoginUpdate', weekOf(player, SEVEN_DAYS))
const pushStreak = (player: Player) => player.send('Activity.MsgWeekLogin2Update', weekOf(player, STREAK))

export const activities: Activities = {
  [SEVEN_DAYS]: {
    rows: ladder({
      1: { diamonds: 50, tonic: 10, coins: 10_000 },
      2: { glimmoth: 1, diamonds: 50, coins: 20_000 },
      3: { diamonds: 80, whetstone: 40, chest: 1 },
      4: { diamonds: 80, stardust: 50, blueStandIn: 1 },
      5: { diamonds: 100, mint: 15, largeTonic: 10 },
      6: { diamonds: 100, core: 10, giftBox: 1 },
      7: { clangbug: 1, diamonds: 200, lamp: 3 },
    }),
    progress: (player) => visitsDuring(player, SEVEN_DAYS).length,
    changed: pushSevenDays,
  },
  [STREAK]: {
    rows: ladder({
      1: { tonic: 8, coins: 8000 },
      2: { whetstone: 20, coins: 15_000 },
      3: { stardust: 30, diamonds: 30 },
      4: { largeTonic: 5, coins: 30_000 },
      5: { mint: 10, diamonds: 60 },
      6: { chest: 2, coins: 50_000 },
      7: { purpleStandIn: 1, giftBox: 1, diamonds: 150 },
    }),
    progress: longestStreak,
    changed: pushStreak,
  },
}

export const messages: Handlers = {
  'Activity.MsgWeekLoginInfoReq': pushSevenDays,
  'Activity.MsgWeekLoginRwdReq': (player, { day }) => void claimRow(player, SEVEN_DAYS, day),
  'Activity.MsgWeekLogin2InfoReq': pushStreak,
  'Activity.MsgWeekLogin2RwdReq': (player, { day }) => void claimRow(player, STREAK, day),
}
