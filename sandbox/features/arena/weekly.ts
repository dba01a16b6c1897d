/*
 * Counts a player's ladder challenges by week and offers four boxes, at 10, 20, 30 and 40
 * challenges. The week turns over lazily inside weekOf, so whatever reads the count or opens a box
 * has to pass through it first.
 */
import { weekStart } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { claims } from '../item/claims'
import { ARENA_POINTS } from './rivals'

const BOXES = rows(4, (id) => ({
  count: 10 * id,
  reward: rewards([DIAMONDS, 25 * id], [COINS, 10_000 * id], [ARENA_POINTS, 100 * id]),
}))

export const tables: Tables = { arearankward: BOXES }

const weeks = state(() => ({ start: weekStart(), challenges: 0 }))

/** The ladder challenges of this week; a new week shuts the boxes again. */
export function weekOf(player: Player) {
  const week = weeks(player)
  if (week.start === weekStart()) return week
  boxes.takenOf(player).clear()
  return Object.assign(week, { start: weekStart(), challenges: 0 })
}

const boxes = claims({
  // Reads the stored week as it is, without turning it over.
  reached: (player, pos): boolean => weeks(player).challenges >= BOXES[pos]!.count,
  reward: (pos) => BOXES[pos]?.reward,
})

export function veteran(player: Player) {
  // With 25 challenges two boxes are reached; the first is marked as taken, which leaves the
  // second to claim.
  weekOf(player).challenges = 25
  boxes.takenOf(player).add(1)
}

const pushWeek = (player: Player) =>
  player.send('ZuvoArena.MsgGetWeeklyRewardDataRsp', {
    weeklyCount: weekOf(player).challenges,
    weeklyReward: Object.keys(BOXES).map((pos) => ({
      pos: Number(pos),
      status: boxes.status(player, Number(pos)),
    })),
  })

export const midnight = pushWeek

export const messages: Handlers = {
  'ZuvoArena.MsgGetWeeklyRewardDataReq': pushWeek,
  'ZuvoArena.MsgGetWeeklyRewardReq'(player, { pos }) {
    // Called for its reset alone: otherwise last week's count could still open a box.
    weekOf(player)
    if (boxes.claim(player, pos)) pushWeek(player)
  },
}
