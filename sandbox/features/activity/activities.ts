import type { Activity as ActivityMessages } from '../../../src/protocol'
import { DAY, dayStart, now, startOfDay } from '../../clock'
import { measure, type Progress } from '../../deeds'
import { offered } from '../../feature'
import type { Handlers } from '../../game'
import type { Calls } from '../../navigation'
import { type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { amountsOf, type RewardList } from '../../rewards'
import type { Commands } from '../gm/commands'
import { type Claims, claims, READY } from '../item/claims'
import { pushTasks } from '../tasks/tasks'

/** What `cond` means is each activity's own; further fields reach the client as they are. */
export interface ActivityRow {
  cond: (number | string)[]
  reward: RewardList
  [field: string]: unknown
}

/** The first day and the first one after the end; the world was opened on day 0. */
type Days = [from: number, to: number]

export interface Activity {
  /** Without them, it began two days before the world and has ten days left. */
  days?: Days
  /** It waits so many days longer, as events begin one after the other. */
  begins?: number
  /** Days for which its page stays after the end. */
  shownFor?: number
  rows: ActivityRow[]
  /** A deed counts only while the activity is open. */
  progress?: Progress
  /** Whether a row is earned; without it, when the progress is at the last value of `cond`. */
  reached?(player: Player, row: ActivityRow, pos: number): boolean
  /** Deeds and claims begin anew each day. */
  daily?: boolean
  /** The client shows a claimed reward by itself. */
  silent?: boolean
  /** Pushes its state. Called when the day, the progress or a row's status has changed. */
  changed?(player: Player): void
}

/** By their ids. */
export type Activities = Record<number, Activity>

declare module '../../feature' {
  interface Offers {
    activities: Activities
  }
}

/** For what is part of the game for good. */
export const ALWAYS: Days = [-30, 3000]
const DAYS: Days = [-2, 10]

/** `full`: no event waits for its turn. */
export const calendar = { full: false }

const activityOf = (id: number) => offered('activities')[id]!
const allIds = () => Object.keys(offered('activities')).map(Number)

/** When it opens and ends, and until when it is shown. */
export function windowOf(id: number) {
  const { days = DAYS, begins = 0, shownFor = 0 } = activityOf(id)
  const [from, to] = days.map((day) => day + (calendar.full ? 0 : begins)) as Days
  return { start: startOfDay(from), end: startOfDay(to), gone: startOfDay(to + shownFor) }
}

export const isOpen = (id: number) => now() >= windowOf(id).start && now() < windowOf(id).end
export const isShown = (id: number) => now() >= windowOf(id).start && now() < windowOf(id).gone

/** Its first day is 1. */
export const dayOf = (id: number) => 1 + (dayStart() - windowOf(id).start) / DAY

const OVER = refusal('活动未开启', 'This event isn’t running', '진행 중인 이벤트가 아닙니다')

/** Whether it is open; if not, the player is refused. */
export function admit(player: Player, id: number): boolean {
  if (!isOpen(id)) player.refuse(OVER)
  return isOpen(id)
}

export function progressOf(player: Player, id: number): number {
  const { progress, daily } = activityOf(id)
  const { start, end } = windowOf(id)
  return progress ? measure(player, progress, daily ? dayStart() : start, end) : 0
}

const claimsById = new Map<number, Claims>()

/** The claims of its rows, by their places from 1. */
export function claimsOf(id: number): Claims {
  const { rows, progress, reached, daily, silent } = activityOf(id)
  const earned =
    reached ?? ((player, { cond }) => !!progress && progressOf(player, id) >= Number(cond.at(-1)))
  const rowClaims =
    claimsById.get(id) ??
    claims({
      daily,
      silent,
      reward: (pos) => rows[pos - 1]?.reward,
      reached: (player, pos) => earned(player, rows[pos - 1]!, pos),
    })
  claimsById.set(id, rowClaims)
  return rowClaims
}

/** One entry for each row. */
export const statusesOf = (player: Player, id: number) =>
  activityOf(id).rows.map((_, i) => ({ pos: i + 1, status: claimsOf(id).status(player, i + 1) }))

/** Gives a row's reward while the page is shown, or refuses the player. */
export const claimRow = (player: Player, id: number, pos: number): boolean =>
  (isShown(id) || admit(player, id)) && claimsOf(id).claim(player, pos)

/** The ends are last seconds of a day, since pages print their days. */
function entryOf(actId: number): ActivityMessages.ActData {
  const { start, end, gone } = windowOf(actId)
  return {
    actId,
    uid: actId,
    openTimeS: start,
    openTimeE: end - 1,
    showTimeS: start,
    showTimeE: gone - 1,
    timeType: 1,
  }
}

export function caughtUp(player: Player) {
  for (const id of allIds().filter(isOpen))
    for (const { pos, status } of statusesOf(player, id))
      if (status === READY) claimsOf(id).takenOf(player).add(pos)
}

const ADD = 1
const REMOVE = 2

/** For each activity that the client has listed, how it stood when the client last heard of it. */
const toldOf = state((): { standings?: Map<number, string> } => ({}))

const standingOf = (player: Player, id: number) =>
  activityOf(id).changed ? JSON.stringify([dayOf(id), progressOf(player, id), statusesOf(player, id)]) : ''

/** Tells the client of activities that have come, gone or changed. */
export function settled(player: Player) {
  const before = toldOf(player).standings
  if (!before) return
  const standings = standingsOf(player)
  toldOf(player).standings = standings
  const list = allIds()
    .filter((id) => before.has(id) !== standings.has(id))
    .map((id) => ({ opt: standings.has(id) ? ADD : REMOVE, data: entryOf(id) }))
  if (list.length > 0) player.send('Activity.MsgActListUpdate', { list })
  for (const [id, standing] of standings) {
    if (standing === before.get(id)) continue
    pushTasks(player)
    activityOf(id).changed?.(player)
  }
}

const standingsOf = (player: Player) =>
  new Map(
    allIds()
      .filter(isShown)
      .map((id) => [id, standingOf(player, id)]),
  )

export const commands: Commands = {
  events() {
    calendar.full = true
  },
}

export const messages: Handlers = {
  'Activity.MsgActListReq'(player) {
    const standings = standingsOf(player)
    toldOf(player).standings = standings
    player.send('Activity.MsgActListRsp', { list: [...standings.keys()].map(entryOf) })
  },
}

const served = (row: ActivityRow) => ({
  ...row,
  reward: amountsOf(row.reward).map(({ id, count }) => [id, count]),
})

export const calls: Calls = {
  'Activity/GetActivityInfo'({ uid = '' }) {
    const asked = allIds().filter((id) => uid.split(',').includes(String(id)))
    return {
      result: true,
      data: Object.fromEntries(asked.map((id) => [id, activityOf(id).rows.map(served)])),
    }
  },
}
