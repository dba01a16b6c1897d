/*
 * Keeps a player's season in the trial: points, highest tier, tasks, battle log and the reward for
 * the final place. Seasons last a week, and seasonOf() starts the new one when it is first asked
 * in a new week, carrying over a place whose reward was not claimed. Code that reads or changes a
 * season should go through it, because the bare record may still be last week's. book() enters a
 * result, and standingOf() puts together what the player is shown.
 */
import type { Brannocks } from '../../../src/protocol'
import { DAY, HOUR, now, weekStart } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { RANK_CORE, STARDUST } from '../elves/step_goods'
import { lineupOf, membersOf, setMembers, TeamType, teamsOf } from '../formation/teams'
import { claims, NOT_REACHED, READY, TAKEN } from '../item/claims'
import { reward } from '../item/goods'
import { roleOf } from '../role/role'
import { FIRST_SCORE, rankedRivals, robotAt, tierAt } from './rivals'

/**
 * Not 0, which placeIn() gives to a player who hasn't fought.
 */
const NO_LAST_SEASON = -1
/** Of the week's last day. */
const CLOSING = 23 * HOUR

/**
 * `start` is the beginning of the week the record belongs to, and a different week marks it as out
 * of date. `claimed` is about this season's reward, `lastRank` about the one before.
 */
interface Season {
  start: number
  score: number
  /** The highest tier of the season. */
  tier: number
  fights: number
  wins: number
  claimed: boolean
  /** The place in the season before, while its reward waits. */
  lastRank: number
}

/**
 * The keys are also fields of Season, so a task's aim names the value to compare with its `param`.
 */
const Aim = { fights: 1, wins: 2, tier: 3 } as const

const TASKS = [
  { aim: 'fights', param: 3, des: words('参加3场试炼', 'Fight 3 matches', '시련 3회 참가') },
  { aim: 'fights', param: 15, des: words('参加15场试炼', 'Fight 15 matches', '시련 15회 참가') },
  { aim: 'wins', param: 3, des: words('赢得3场试炼', 'Win 3 matches', '시련 3회 승리') },
  { aim: 'wins', param: 10, des: words('赢得10场试炼', 'Win 10 matches', '시련 10회 승리') },
  { aim: 'tier', param: 4, des: words('达到翡翠段位', 'Reach the Jade tier', '비취 티어 달성') },
] as const

/**
 * Task 3 gives 40 diamonds and 15,000 coins. A position without a task gives undefined.
 */
const taskPrize = (pos: number) => TASKS[pos - 1] && rewards([DIAMONDS, 10 + 10 * pos], [COINS, 5000 * pos])

/** The last place of each band. */
const BANDS = [1, 2, 3, 5, 10, 50]
const FIRST_PRIZE = 1_311_700
/**
 * Place 4 is in band 4, the first whose last place is not below it.
 */
const bandOf = (place: number) => 1 + BANDS.findIndex((last) => place <= last)

const days = (opendays: number[], endl = DAY) => ({ opendays, startTime: [{ start: 0, endl }] })

/**
 * A band starts one past the end of the band before: the fifth reads '6-10', while the first has
 * none before it and reads '1'.
 */
export const tables: Tables = {
  limitedtimeactive: { 7: days([1]), 8: days([2, 3, 4, 5, 6]), 9: days([0], CLOSING) },
  brannocktask: rows(TASKS.length, (pos) => {
    const { aim, param, des } = TASKS[pos - 1]!
    return { type: Aim[aim], param, des, reward: taskPrize(pos)! }
  }),
  brannockreward: rows(BANDS.length, (id) => ({
    rank: [...new Set([(BANDS[id - 2] ?? 0) + 1, BANDS[id - 1]])].join('-'),
    reward: FIRST_PRIZE + id,
  })),
  reward: Object.fromEntries(
    BANDS.map((_, at) => {
      // The best band is worth 6 and gets 480 diamonds, 60 stardust and 6 cores; the last is worth
      // 1 and gets 80, 10 and 1.
      const worth = BANDS.length - at
      const rewardDefs = rewards([DIAMONDS, 80 * worth], [STARDUST, 10 * worth], [RANK_CORE, worth])
      return [FIRST_PRIZE + at + 1, { rewardDefs }]
    }),
  ),
}

const fresh = (lastRank: number): Season => ({
  ...{ start: weekStart(), score: FIRST_SCORE, tier: 1 },
  ...{ fights: 0, wins: 0, claimed: false, lastRank },
})

const seasons = state(() => fresh(NO_LAST_SEASON))
const logOf = state((): Brannocks.BattleLog[] => [])

/**
 * Gives 0 without a fight. Only trainers with more points count, so in a tie the player stands in
 * front.
 */
const placeIn = ({ fights, score }: Season) =>
  fights && 1 + rankedRivals().filter(({ record }) => record.score > score).length

const statusOf = ({ claimed, fights }: Season) => (claimed ? TAKEN : fights ? READY : NOT_REACHED)

/**
 * The season closes an hour before the week ends. New points start only with the new week, which
 * leaves that hour to claim in.
 */
export const isSeasonOver = () => now() >= weekStart() + 6 * DAY + CLOSING

/** A new week begins a new season. */
export function seasonOf(player: Player): Season {
  const season = seasons(player)
  if (season.start === weekStart()) return season
  // The tasks begin anew with the season, so what was taken last week must not block them.
  tasks.takenOf(player).clear()
  // The place is worked out before the assignment wipes the old score. If nothing is to be claimed
  // from the old season, a reward still waiting from an earlier one is kept. The record stays the
  // same object.
  return Object.assign(season, fresh(statusOf(season) === READY ? placeIn(season) : season.lastRank))
}

const tasks = claims({
  // Reads the bare record, so seasonOf() has to run before a task is checked or claimed.
  reached: (player, pos): boolean => seasons(player)[TASKS[pos - 1]!.aim] >= TASKS[pos - 1]!.param,
  reward: taskPrize,
})

/**
 * Calls seasonOf() first, so the tasks and the place below are those of the current week. A task's
 * value stops at its goal: 5 fights show as 3 of 3.
 */
export function standingOf(player: Player) {
  const season = seasonOf(player)
  const { roleId, name, head } = roleOf(player)
  const { score, lastRank } = season
  const power = teamsOf(player, TeamType.trial).reduce((sum, team) => sum + (team.power ?? 0), 0)
  return {
    self: {
      roleId,
      name,
      head,
      power,
      score,
      dan: tierAt(score),
      rank: placeIn(season),
      servId: player.server,
    },
    status: statusOf(season),
    lastRank,
    taskList: TASKS.map(({ aim, param }, at) => ({
      pos: at + 1,
      status: tasks.status(player, at + 1),
      value: Math.min(param, season[aim]),
    })),
  }
}

export const pushStanding = (player: Player) =>
  player.send('Brannocks.MsgBrannocksDataRsp', standingOf(player))

/**
 * Asking for the standing also begins the new season when the week has changed.
 */
export const midnight = pushStanding

/** Counts a battle. */
export function book(player: Player, receiver: Brannocks.Fighter, win: boolean, time = now()) {
  const season = seasonOf(player)
  // A loss takes 12 points but never more than there are: from 5 points it takes 5.
  const add = win ? 30 : -Math.min(12, season.score)
  season.score += add
  // The tier task goes by the highest tier, so a later loss doesn't undo it.
  season.tier = Math.max(season.tier, tierAt(season.score))
  season.fights += 1
  season.wins += Number(win)
  const { self } = standingOf(player)
  logOf(player).push({ attacker: self, receiver, dan: self.dan, score: self.score, add, win, time })
  // Keeps the latest 30 entries. With fewer the number to remove is negative, and splice then
  // removes nothing.
  logOf(player).splice(0, logOf(player).length - 30)
}

/** One win short of the next tier, with two of the three teams. */
export function veteran(player: Player) {
  Object.assign(seasonOf(player), { score: 1340, lastRank: 5 })
  const foes = [rankedRivals()[10]!, robotAt(1370, 2), rankedRivals()[9]!]
  // Win, loss, win: 1340 becomes 1370, 1358 and then 1388, and the fourth tier starts at 1400. The
  // times lie further back for the earlier fights, so the log stays in order.
  for (const [at, { record }] of foes.entries()) book(player, record, at !== 1, now() - (3 - at) * 4000)
  for (const index of [1, 2]) {
    const members = membersOf(lineupOf(player, TeamType.battle, index)!).slice(-3)
    setMembers(player, lineupOf(player, TeamType.trial, index)!, members)
  }
}

export const messages: Handlers = {
  'Brannocks.MsgBrannocksDataReq': pushStanding,

  'Brannocks.MsgBrannocksRankReq'(player) {
    const { self } = standingOf(player)
    const others: Brannocks.RankRecord[] = rankedRivals().map(({ record }) => record)
    // Without a fight the rank is 0 and the player is left out of the list. Otherwise they are put
    // in at their place, and the ranks are numbered anew.
    const all = self.rank ? others.toSpliced(self.rank - 1, 0, self) : others
    player.send('Brannocks.MsgBrannocksRankRsp', {
      self,
      rankList: all.map((each, at) => ({ ...each, rank: at + 1 })),
    })
  },

  'Brannocks.MsgBrannocksLogReq': (player) =>
    player.send('Brannocks.MsgBrannocksLogRsp', { logList: logOf(player) }),

  'Brannocks.MsgBrannocksGetTaskRwdReq'(player, { pos }) {
    // Starts a new season if one is due, so last week's fights can't earn this week's task.
    seasonOf(player)
    if (!tasks.claim(player, pos)) return
    player.send('Brannocks.MsgBrannocksGetTaskRwdRsp', { taskList: [standingOf(player).taskList[pos - 1]!] })
  },

  'Brannocks.MsgBrannocksGetRankRwdReq'(player) {
    const season = seasonOf(player)
    const isOwed = season.lastRank !== NO_LAST_SEASON
    // An owed reward can be claimed at any time, this season's only after closing and after at
    // least one fight.
    if (!isOwed && !(isSeasonOver() && statusOf(season) === READY)) return player.refuse()
    // The earlier season is paid first. If both are waiting, a second request is needed for this
    // one.
    reward(player, FIRST_PRIZE + bandOf(isOwed ? season.lastRank : placeIn(season)))
    Object.assign(season, isOwed ? { lastRank: NO_LAST_SEASON } : { claimed: true })
    player.send('Brannocks.MsgBrannocksGetRankRwdRsp', {
      status: statusOf(season),
      lastRank: season.lastRank,
    })
  },
}
