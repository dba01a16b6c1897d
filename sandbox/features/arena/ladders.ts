/*
 * Runs two ranked contests against computed opponents, the ladder and the duel, which keep
 * standings of the same shape apart by their count group. A data request draws opponents and
 * stores them in the standing. A challenge then names one of them by position, so it is refused
 * while no list is drawn. The end of the battle updates rank and wins, and midnight pays by rank
 * for each contest fought in since the last payout.
 */
import { MINUTE, now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, COINS, DIAMONDS, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { startBattle } from '../battle/battle'
import { teamOfPower } from '../battle/might'
import { teamFrom } from '../battle/teams'
import { type Lineup, lineupOf, recordOf, TeamType } from '../formation/teams'
import { type Counts, hasCount, useCount } from '../item/counts'
import { post } from '../mail/mail'
import { roleOf } from '../role/role'
import { ARENA_BATTLE, ARENA_POINTS, type Rival, rivalAt } from './rivals'
import { LETTERS } from './texts'
import { weekOf } from './weekly'

export const LADDER = 36
export const DUEL = 37
export const REFRESH = 3 * MINUTE
const LAST_RANK = 2000

export const counts: Counts = {
  [LADDER]: { name: words('天梯挑战', 'ladder challenges', '래더 도전'), daily: 5, prices: [20, 30, 50] },
  [DUEL]: { name: words('单挑', 'duels', '일대일 도전'), daily: 5, prices: [20, 30, 50] },
}

/** The last place of each band, and what it earns a day. */
const BANDS = [1, 3, 10, 50, 200, 500, LAST_RANK].map((last, at, all) => ({
  rank: [(all[at - 1] ?? 0) + 1, last] satisfies [number, number],
  prize: rewards([DIAMONDS, 30 * (7 - at)], [COINS, 6000 * (7 - at)], [ARENA_POINTS, 60 * (7 - at)]),
}))
/**
 * Reward ids count up from here, one for each band, so the seven bands use 1310101 to 1310107.
 * Both types in arearank point at the same rewards.
 */
const FIRST_PRIZE = 1_310_101

export const tables: Tables = {
  arearank: Object.fromEntries(
    [1, 2].flatMap((type) =>
      BANDS.map(({ rank }, at) => [type * 100 + at, { type, rank, reward: FIRST_PRIZE + at }]),
    ),
  ),
  reward: Object.fromEntries(BANDS.map(({ prize }, at) => [FIRST_PRIZE + at, { rewardDefs: prize }])),
}

interface Standing {
  rank: number
  winCount: number
  lineWinCount: number
  refreshTime: number
  /** Drawn when they are next asked for. */
  rivals?: (Rival & { rank: number })[] | undefined
}

/**
 * Builds a new object on each call, because standings are changed in place. Starting at the last
 * rank keeps everybody inside the last band, so the search in midnight finds a prize.
 */
const unranked = (): Standing => ({ rank: LAST_RANK, winCount: 0, lineWinCount: 0, refreshTime: 0 })

/** By the count group of the contest. */
export const standingsOf = state(() => ({ [LADDER]: unranked(), [DUEL]: unranked() }))
type Contest = typeof LADDER | typeof DUEL
/** The contests in which the player has fought since the last payout. */
const foughtBy = state(() => new Set<Contest>())

export function veteran(player: Player) {
  Object.assign(standingsOf(player)[LADDER], { rank: 132, winCount: 86, lineWinCount: 5 })
  Object.assign(standingsOf(player)[DUEL], { rank: 240, winCount: 31, lineWinCount: 2 })
}

/** Three of the places above, the best in the middle; near the top, those around. */
function rivalsOf(player: Player, contest: Contest) {
  const standing = standingsOf(player)[contest]
  // The stride grows with the distance from the top. At rank 132 the bound is 11, and a step of 4
  // offers ranks 124, 120 and 128.
  const step = 1 + dice.below(Math.ceil(standing.rank / 12))
  const above = [2, 3, 1].map((steps) => standing.rank - steps * step)
  // Three steps up leave the ladder at ranks 1 to 3. Then the neighbours serve instead: rank 1
  // meets 2, 3 and 4, and rank 2 meets 1, 3 and 4.
  const ranks = above.every((rank) => rank > 0)
    ? above
    : [1, 2, 3, 4].filter((rank) => rank !== standing.rank)
  const robot = dice.below(3)
  // A list already drawn is kept, so the position in a later challenge means the opponent that the
  // player was shown. A refresh or a win clears it.
  standing.rivals ??= ranks.slice(0, 3).map((rank, at) => {
    const rival = rivalAt(rank, at === robot)
    // In a duel one of the team fights.
    return { ...rival, power: Math.round(rival.power / (contest === DUEL ? 5 : 1)), rank }
  })
  return standing.rivals
}

const duelLineup = (player: Player) => lineupOf(player, TeamType.arena)!

const pushLadder = (player: Player) =>
  player.send('ZuvoArena.MsgGetLadderDataRsp', {
    ...standingsOf(player)[LADDER],
    battleData: rivalsOf(player, LADDER),
  })

const pushDuel = (player: Player) =>
  player.send('ZuvoArena.MsgGetSingleDataRsp', {
    ...standingsOf(player)[DUEL],
    playerBattlePower: recordOf(player, duelLineup(player)).power ?? 0,
    battleData: rivalsOf(player, DUEL).map((each) => ({ ...each, cardId: each.species[0]! })),
  })

function refresh(player: Player, contest: Contest, push: (player: Player) => void) {
  const standing = standingsOf(player)[contest]
  // The stored time is the moment from which a refresh is allowed again; it starts at 0, so the
  // first one never waits.
  if (now() < standing.refreshTime) return player.refuse()
  // The list must be cleared before the push, which draws a new one only where none is left.
  Object.assign(standing, { refreshTime: now() + REFRESH, rivals: undefined })
  push(player)
}

function challenge(player: Player, contest: Contest, pos: number, lineup: Lineup | undefined) {
  const standing = standingsOf(player)[contest]
  // Positions count from 1. After a win the list is gone, and a second challenge is refused until
  // the data is asked for again.
  const foe = standing.rivals?.[pos - 1]
  if (!foe || !lineup) return player.refuse()
  if (!hasCount(player, contest)) return
  const started = startBattle(player, {
    type: ARENA_BATTLE,
    team: teamFrom(recordOf(player, lineup)),
    foes: teamOfPower(foe.species.slice(0, contest === DUEL ? 1 : undefined), foe.level, foe.power),
    ended({ won }, result) {
      // Kept because the result reports the new rank next to the old one, after the standing has
      // changed.
      const before = standing.rank
      standing.lineWinCount = won ? standing.lineWinCount + 1 : 0
      // A win never costs places: rank 132 beating 120 moves to 120, while rank 2 beating 3 stays
      // at 2. A loss ends only the streak and leaves the same opponents on offer.
      if (won)
        Object.assign(standing, {
          rank: Math.min(before, foe.rank),
          winCount: standing.winCount + 1,
          rivals: undefined,
        })
      result({ reward: rewards([ARENA_POINTS, won ? 30 : 10]), args: [standing.rank, before] })
    },
  })
  if (!started) return
  // The attempt is spent only once the battle has started, so a failed start costs nothing and
  // earns no daily prize.
  useCount(player, contest)
  foughtBy(player).add(contest)
  if (contest === LADDER) weekOf(player).challenges += 1
}

export function midnight(player: Player) {
  for (const contest of foughtBy(player)) {
    const { rank } = standingsOf(player)[contest]
    // Bands are sorted by their last place, so the first match is the right one. Rank 132 falls
    // into 51 to 200, which pays 90 diamonds, 18000 coins and 180 points.
    const { prize } = BANDS.find(({ rank: [, last] }) => rank <= last)!
    post(player, contest === LADDER ? LETTERS.ladder : LETTERS.duel, amountsOf(prize), [`${rank}`])
  }
  // Without this the next payout would also reward contests that were not fought in again.
  foughtBy(player).clear()
}

export const messages: Handlers = {
  'ZuvoArena.MsgGetLadderDataReq': pushLadder,
  'ZuvoArena.MsgGetSingleDataReq': pushDuel,
  'ZuvoArena.MsgRefreshLadderBattleDataReq': (player) => refresh(player, LADDER, pushLadder),
  'ZuvoArena.MsgRefreshSingleBattleDataReq': (player) => refresh(player, DUEL, pushDuel),

  'ZuvoArena.MsgBattleLadderReq'(player, { pos, index }) {
    // A team index above the trainer level is passed on as no lineup, which challenge refuses.
    const earned = index <= roleOf(player).trainerlv
    challenge(player, LADDER, pos, earned ? lineupOf(player, TeamType.battle, index) : undefined)
  },
  'ZuvoArena.MsgBattleSingleReq': (player, { pos }) => challenge(player, DUEL, pos, duelLineup(player)),
}

/** Only the duel's data tell its power. */
export function regrouped(player: Player, { teamType }: Lineup) {
  if (teamType === TeamType.arena) pushDuel(player)
}
