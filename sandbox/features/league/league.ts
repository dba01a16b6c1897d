/*
 * Answers the client's league requests: the whole picture of the contest, sign-up, power sync,
 * prizes, guesses and tributes. Handlers read the week through `careerOf`, which first plays the
 * stages that are due, so they work on a current bracket. `pushContest` sends the full data and
 * marks how far the player has heard; `settled` later compares that mark with the clock to send
 * news unasked.
 */
import type { Contest, Payload } from '../../../src/protocol'
import { now, weekStart } from '../../clock'
import type { Handlers } from '../../game'
import { daily, type Player, state } from '../../player'
import { charge, reward } from '../item/goods'
import { roleOf } from '../role/role'
import { isOn } from '../schedule/hours'
import { contenders, FINALISTS, levelOf, type Match, OPENINGS, winsOf } from './knockout'
import { replayOf, venueOf } from './replays'
import { RIVALS } from './rivals'
import { DIVISIONS, FINALS, PRELIMINARIES, prizeOf, SIGN_UP_HOURS, STAGES, SYNC_REST, TRIBUTE } from './rules'
import { careerOf, entrantAt, openingWinner, ownDivision, ownSeat, stagesOver } from './season'

/**
 * The same level as a loss in the quarterfinals, 3 + 1. Less the stages played, it is also the
 * placing whose stakes apply to a guess.
 */
const UNPLAYED = 4
/** Seconds after a stage until those hear of it who haven't asked. */
const NEWS_DELAY = 10
/** The tributes that the others have paid, by the division. */
const ADMIRERS = [58, 126, 341]

/** The divisions whose champion the player has paid tribute to today. */
const tributesOf = daily(() => new Set<number>())
const tributeCount = (player: Player, division: number) =>
  ADMIRERS[division]! + Number(tributesOf(player).has(division))

/**
 * `stagesPlayed` rises only after a stage has ended, so this check covers the minutes while one is
 * running.
 */
const isStageOn = () => STAGES.some(({ row }) => isOn(row))

function divisionOf(player: Player, division: number): Payload<Contest.Division> {
  const { week, champions } = careerOf(player)
  const [openings, finals] = [OPENINGS[division]!, week.finals[division]!]
  const idAt = (seat: number | undefined) =>
    seat === undefined ? undefined : entrantAt(player, division, seat).roleId
  const listed = (seat: number, matches: Match[]) => ({
    ...entrantAt(player, division, seat),
    winCount: winsOf(matches, seat),
  })
  // `at` goes into the replay id and is later used to look the match up again, so map the full
  // list, unfiltered and in order.
  const records = (round: number, matches: Match[]) =>
    matches.map((match, at) => ({
      ...{ stage: match.stage, oneId: idAt(match.one) ?? 0, twoId: idAt(match.two) ?? 0 },
      ...{ winner: idAt(match.winner), hisId: replayOf(round, division, at, match) },
    }))
  // Pairs still to meet: 4, then 2, then 1. After the final one winner is left, and half of 1
  // rounds down to 0, so no venue is listed.
  const coming = Math.floor(contenders(division, finals).length / 2)
  return {
    nomal: {
      list: RIVALS[division]!.map((_, seat) => listed(seat, openings)),
      first: openingWinner(player, division),
    },
    nomalHis: records(PRELIMINARIES, openings),
    elite: {
      list: FINALISTS[division]!.map((seat) => ({
        ...listed(seat, finals),
        winStage: levelOf(finals, seat) ?? UNPLAYED,
      })),
      first: champions[division],
      buffList: Array.from({ length: coming }, (_, at) => venueOf(division, finals.length + at).id),
    },
    eliteHis: records(FINALS, finals),
    worship: tributesOf(player).has(division),
    worshipNum: tributeCount(player, division),
  }
}

/** How far the league had come when the player last heard of it. */
const heardBy = state((): { mark?: number } => ({}))

/**
 * Adds 0 to 3 finished stages to the start of the week. The next week starts far later than that,
 * so the mark grows with a new stage as well as with a new week.
 */
const markAt = (time: number) => weekStart(time) + stagesOver(weekStart(time), time)

function pushContest(player: Player): void {
  const { week, nextEntry, syncDelay, prize, last, past } = careerOf(player)
  const entry = week.entry ?? nextEntry
  heardBy(player).mark = markAt(now())
  player.send('Contest.MsgContestDataRsp', {
    stage: DIVISIONS.map((division) => divisionOf(player, division)),
    signUp: entry ? 1 : 0,
    signUpLv: entry && entry.division + 1,
    hasRwd: prize ? 1 : 0,
    guessList: week.guesses.map(({ roleId }) => roleId),
    ...{ syncDelay, last, past },
  })
}

/**
 * Players without a mark have not asked for the data yet and are left alone. For a stage that ends
 * at 20:10:00 the delayed mark rises at 20:10:10; whoever asked in between already has the new
 * mark and isn't told twice.
 */
export function settled(player: Player) {
  const { mark } = heardBy(player)
  if (mark && mark < markAt(now() - NEWS_DELAY)) pushContest(player)
}

/**
 * Goes by the presence of a mark, not its value, because the tributes start afresh each day even
 * when no stage was played.
 */
export function midnight(player: Player) {
  if (heardBy(player).mark) pushContest(player)
}

export const messages: Handlers = {
  'Contest.MsgContestDataReq': pushContest,

  'Contest.MsgContestSignUpReq'(player) {
    const career = careerOf(player)
    const { week, nextEntry, syncDelay, prize } = career
    // A prize still waiting blocks a new entry, as does an entry for this week or the next.
    if (week.entry || nextEntry || prize || !isOn(SIGN_UP_HOURS)) return player.refuse()
    const entry = { division: ownDivision(player), power: roleOf(player).power }
    // Once the finals have begun the bracket must not change, so the entry waits for `closeWeek`
    // to move it into the new week.
    if (week.stagesPlayed || isStageOn()) career.nextEntry = entry
    else week.entry = entry
    syncDelay[0] = now() + SYNC_REST
    pushContest(player)
    player.send('Contest.MsgContestSignUpRsp', { signUp: 1, syncDelay })
  },

  'Contest.MsgContestSyncPowerReq'(player, { type }) {
    const { week, nextEntry, syncDelay } = careerOf(player)
    const { finals, stagesPlayed } = week
    const entry = week.entry ?? nextEntry
    // `type` counts from 1. One without a slot in `syncDelay` falls to Infinity and is refused.
    if (!entry || now() < (syncDelay[type - 1] ?? Infinity)) return player.refuse()
    // The stage check matters after the final: `contenders` then still returns the champion, who
    // has nothing left to play.
    const running =
      entry === week.entry &&
      stagesPlayed < STAGES.length &&
      contenders(entry.division, finals[entry.division]!).includes(ownSeat(entry.division))
    if (type === FINALS ? !running || isStageOn() : !isOn(SIGN_UP_HOURS)) return player.refuse()
    // Changes the entry itself, from which `entrantAt` takes the power for coming finals stages.
    entry.power = roleOf(player).power
    syncDelay[type - 1] = now() + SYNC_REST
    player.send('Contest.MsgContestSyncPowerRsp', { result: true, syncDelay })
  },

  'Contest.MsgContestGetRewardReq'(player) {
    const career = careerOf(player)
    if (!career.prize) return player.refuse()
    reward(player, career.prize)
    career.prize = undefined
    player.send('Contest.MsgContestGetRewardRsp', { result: true, hasRwd: 0 })
  },

  'Contest.MsgContestGuessReq'(player, { guessId }) {
    const { entry, finals, guesses, stagesPlayed } = careerOf(player).week
    const open = DIVISIONS.filter((division) => division !== entry?.division && stagesPlayed < STAGES.length)
    // Each open division adds 8, 4 or 2 ids, an even number, so opponents stay side by side in the
    // joined list.
    const ids = open.flatMap((at) =>
      contenders(at, finals[at]!).map((seat) => entrantAt(player, at, seat).roleId),
    )
    const place = ids.indexOf(guessId)
    // Steps back to the even place of the pair: place 5 gives places 4 and 5. One guess per match
    // is allowed, whichever side it names.
    const match = ids.slice(place - (place % 2)).slice(0, 2)
    const { guesscost, guessreward } = prizeOf(FINALS, ownDivision(player), UNPLAYED - stagesPlayed) ?? {}
    const taken = guesses.some(({ roleId }) => match.includes(roleId))
    if (place < 0 || taken || isStageOn() || !guesscost || !guessreward) return player.refuse()
    // Charged last, so that a refused guess costs nothing.
    if (!charge(player, guesscost)) return
    guesses.push({ roleId: guessId, reward: guessreward })
    player.send('Contest.MsgContestGuessRsp', { guessList: guesses.map(({ roleId }) => roleId) })
  },

  'Contest.MsgContestWorshipReq'(player, { placeLv }) {
    const division = placeLv - 1
    const champion = careerOf(player).champions[division]
    if (!champion || champion.roleId === roleOf(player).roleId || tributesOf(player).has(division))
      return player.refuse()
    // Added before the reply, so that `tributeCount` includes this tribute: 58 becomes 59.
    tributesOf(player).add(division)
    reward(player, TRIBUTE)
    player.send('Contest.MsgContestWorshipRsp', {
      placeLv,
      worship: true,
      worshipNum: tributeCount(player, division),
    })
  },
}
