/*
 * Takes a player through a trial match: search, foe, battle and the three balls after it. The seat
 * carries what one request leaves for the next, first the foe that was found, then the balls and
 * their prices. A search puts a foe in the seat, a battle uses it up, and the end of the battle
 * books the result and lays out new balls. Points and seasons are kept elsewhere and reached
 * through book() and seasonOf().
 */
import { after, now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { amountsOf, COINS, DIAMONDS, type RewardList, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { startBattle } from '../battle/battle'
import { teamFrom } from '../battle/teams'
import { DAWN_DEW, RANK_CORE, STARDUST } from '../elves/step_goods'
import { NO_MEMBERS } from '../formation/members'
import { lineupOf, recordOf, TeamType } from '../formation/teams'
import { type Balls, putAway } from '../item/balls'
import { type Counts, hasCount, useCount } from '../item/counts'
import { charge, give } from '../item/goods'
import { type Rival, rankedRivals, robotAt, TEAMS } from './rivals'
import { book, isSeasonOver, pushStanding, seasonOf, standingOf } from './season'

export const PLAYS = 43
const TRIAL_BATTLE = 19
const [SEARCHING, FOUND] = [1, 2]
const SEARCH = 1

/**
 * Gives one flat list with an entry per price, so a price can be picked by its index.
 */
const diamonds = (...prices: number[]) => prices.flatMap((price) => rewards([DIAMONDS, price]))
/** The prices are of the first, second and third ball, and of all at once. */
const BALLS = {
  won: { prizes: rewards([COINS, 15_000], [STARDUST, 8], [RANK_CORE, 2]), price: diamonds(0, 20, 40, 50) },
  lost: { prizes: rewards([COINS, 5000], [STARDUST, 3], [DAWN_DEW, 1]), price: diamonds(0, 10, 20, 25) },
}

export const counts: Counts = {
  [PLAYS]: {
    name: words('试炼', 'trial matches', '시련'),
    daily: 5,
    buyable: 5,
    prices: [20, 30, 50],
    pricesIn: ['consume', PLAYS],
  },
}

export const tables: Tables = {
  brannockfightget: { 1: { price: BALLS.won.price }, 2: { price: BALLS.lost.price } },
}

/**
 * What is kept for a player between requests. `searches` decides whether a trainer or a robot
 * comes next, and `balls` holds only those not opened yet, by position from 1.
 */
interface Seat {
  searches: number
  stopSearch?(): void
  foe?: Rival | undefined
  balls: Balls
  price: RewardList
}

const seatOf = state((): Seat => ({ searches: 0, balls: new Map(), price: [] }))

/** The three teams, when a match can be fought; else the player is refused. */
function teamsForMatch(player: Player) {
  // Reads the lineups afresh at each call. A single empty team is enough to be turned down.
  const teams = TEAMS.map((index) => recordOf(player, lineupOf(player, TeamType.trial, index)!))
  if (isSeasonOver()) player.refuse()
  else if (teams.some(({ info }) => info.length === 0)) player.refuse(NO_MEMBERS)
  else if (hasCount(player, PLAYS)) return teams.map(teamFrom)
  return undefined
}

/** A trainer with about as many points, and a robot, in turn. */
function findFoe(player: Player) {
  const seat = seatOf(player)
  const { score } = seasonOf(player)
  const distance = ({ record }: Rival) => Math.abs(record.score - score)
  // Sorts into a new array, since rankedRivals() hands out the same list to everyone.
  const near = rankedRivals().toSorted((a, b) => distance(a) - distance(b))
  // Counted up before the test, so the first search finds a trainer, one of the three closest in
  // points, and the second a robot made for the player's score.
  seat.foe = ++seat.searches % 2 ? dice.pick(near.slice(0, 3)) : robotAt(score, dice.below(100))
  const { record: other, teams } = seat.foe
  // For a robot only the card ids are sent, for a trainer the whole teams.
  const robotTeam = teams.map(({ info }) => ({ cardIds: info.map(({ id }) => id) }))
  player.send('Brannocks.MsgBrannocksMateRsp', {
    ...{ status: FOUND, time: now(), other },
    ...(other.robotPoolId ? { robotGroup: { robotTeam } } : { group: teams }),
  })
}

export const left = (player: Player) => seatOf(player).stopSearch?.()

export const messages: Handlers = {
  'Brannocks.MsgBrannocksMateReq'(player) {
    if (!teamsForMatch(player)) return
    // Ends a search still running, so that two quick requests don't find two foes.
    left(player)
    seatOf(player).stopSearch = after(SEARCH, () => findFoe(player))
    player.send('Brannocks.MsgBrannocksMateRsp', { status: SEARCHING, time: now() })
  },

  'Brannocks.MsgBrannocksBattleReq'(player) {
    const seat = seatOf(player)
    const { foe } = seat
    if (!foe) return player.refuse()
    // The teams are checked again, as they may have changed since the search. Without them the
    // list is empty and `team` is undefined.
    const [team, ...reserves] = teamsForMatch(player) ?? []
    if (!team) return
    const started = startBattle(player, {
      ...{ type: TRIAL_BATTLE, team, reserves, foes: foe.teams.map(teamFrom) },
      ended({ won }, result) {
        const { prizes, price } = won ? BALLS.won : BALLS.lost
        const rwdList = amountsOf(prizes)
        // Shuffled, so the position of a ball says nothing about its prize.
        seat.balls = new Map(dice.shuffled(rwdList).map((prize, at) => [at + 1, prize]))
        seat.price = price
        // Booked before the standing is read for the message, which thus shows the new points.
        book(player, foe.record, won)
        result({
          more() {
            const { self, taskList, status } = standingOf(player)
            player.send('Brannocks.MsgBrannocksBattleRsp', { self, taskList, status, rwdList })
            // Only this one lights the button's red point.
            pushStanding(player)
          },
        })
      },
    })
    if (!started) return
    // A foe is good for one battle. When the battle doesn't start, the foe stays and the player
    // can try again.
    seat.foe = undefined
    // Balls left over from the match before are handed on here, because the end of this one puts a
    // new map in the seat.
    putAway(player, seat.balls)
    useCount(player, PLAYS)
  },

  'Brannocks.MsgBrannocksSelectRwdReq'(player, { pos }) {
    const { balls, price } = seatOf(player)
    const all = price.length - 1
    // Doubles and balls already opened drop out, and the lengths then differ: [2, 2] finds one
    // ball for two positions and is refused.
    const rwdList = [...new Set(pos)].flatMap((ball) => balls.get(ball) ?? [])
    if (rwdList.length !== pos.length || ![1, all].includes(pos.length)) return player.refuse()
    // With 3, 2 or 1 balls left, a single one has the price at index 0, 1 or 2. All at once take
    // the last price: after a win 50, against 0 + 20 + 40 one by one.
    if (!charge(player, [price[pos.length === 1 ? all - balls.size : all]!])) return
    for (const ball of pos) balls.delete(ball)
    for (const { id, count } of rwdList) give(player, id, count)
    player.send('Brannocks.MsgBrannocksSelectRwdRsp', { pos, rwdList })
  },
}
