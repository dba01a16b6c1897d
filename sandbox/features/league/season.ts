/*
 * Keeps each player's league career and moves it forward when somebody looks at it, not by a
 * timer. `careerOf` is the way in: it plays the stages that are due, closes a week that has passed
 * and opens the current one. Brackets hold only seats; `entrantAt` turns a seat into a rival or,
 * where the player has signed up, into the player.
 */
import type { Contest } from '../../../src/protocol'
import { DAY, now, weekStart } from '../../clock'
import { type Player, state } from '../../player'
import { amountsOf, type RewardList } from '../../rewards'
import { post } from '../mail/mail'
import { roleOf } from '../role/role'
import { contenders, FINALISTS, levelOf, type Match, OPENINGS, playStage, winnerOf, winsOf } from './knockout'
import { entrantOf, RIVALS } from './rivals'
import { DIVISIONS, FINALS, PRELIMINARIES, prizeOf, STAGE_LASTS, STAGES } from './rules'
import { GUESS_LETTER } from './texts'

const WEEK = 7 * DAY

/** The division signed up in, and the power as last synced. */
interface Entry {
  division: number
  power: number
}

/** A week of the league. Every player has one of their own, among the same rivals. */
interface Week {
  /**
   * Also seeds the finals, so the same week with the same powers gives the same winners.
   */
  start: number
  entry?: Entry | undefined
  /** By the division. */
  finals: Match[][]
  stagesPlayed: number
  guesses: { roleId: number; reward: RewardList }[]
}

interface Career {
  week: Week
  /** Made since the finals of this week have begun. */
  nextEntry?: Entry | undefined
  /**
   * The earliest time of the next sync, for the preliminaries and then the finals; 0 allows it at
   * once.
   */
  syncDelay: number[]
  prize?: RewardList | undefined
  last?: Contest.Placing
  past?: Contest.Placing
  champions: Contest.Entrant[]
}

const newWeek = (start: number): Week => ({
  start,
  finals: DIVISIONS.map(() => []),
  stagesPlayed: 0,
  guesses: [],
})

const kept = state(
  (): Career => ({
    week: newWeek(weekStart()),
    syncDelay: [0, 0],
    champions: DIVISIONS.map((at) => entrantOf(RIVALS[at]![FINALISTS[at]![1]!]!, at)),
  }),
)

/**
 * A `trainerlv` of 1 gives division 0, and levels above 3 stay in division 2.
 */
export const ownDivision = (player: Player) => Math.min(roleOf(player).trainerlv, DIVISIONS.length) - 1

/** Who signs up takes the seat of this finalist, in both brackets. */
export const ownSeat = (division: number) => FINALISTS[division]![3]!

/**
 * The power is the one last synced, not the current one, so training counts in the finals only
 * after a sync.
 */
export function entrantAt(player: Player, division: number, seat: number): Contest.Entrant {
  const { entry } = kept(player).week
  const rival = entrantOf(RIVALS[division]![seat]!, division)
  if (entry?.division !== division || seat !== ownSeat(division)) return rival
  const { roleId, name, head, lv, vip, title } = roleOf(player)
  return {
    ...rival,
    roleId,
    roleName: name,
    headId: head,
    lv,
    vip,
    title,
    power: entry.power,
    serverId: player.server,
  }
}

function playFinals(player: Player, { week, champions }: Career): void {
  // The count goes up as the stage is picked, which is what ends the loop in `careerOf`.
  const { stage } = STAGES[week.stagesPlayed++]!
  // Empties the list in place: guesses hold for one stage, and wrong ones are simply dropped.
  const guesses = week.guesses.splice(0)
  for (const [division, played] of week.finals.entries()) {
    const at = (seat: number) => entrantAt(player, division, seat)
    // Stage numbers 1 to 3 are added to the seed, so steps of 10 keep the divisions' dice apart.
    const matches = playStage(
      stage,
      contenders(division, played),
      (seat) => at(seat).power,
      week.start + 10 * division,
    )
    played.push(...matches)
    const winners = matches.map(({ winner }) => at(winner!))
    if (stage === 1) champions[division] = winners[0]!
    for (const { roleId, reward } of guesses)
      if (winners.some((winner) => winner.roleId === roleId)) post(player, GUESS_LETTER, amountsOf(reward))
  }
}

function closeWeek(career: Career): void {
  const { entry, finals } = career.week
  career.week = { ...newWeek(weekStart()), entry: career.nextEntry }
  career.nextEntry = undefined
  // Without an entry the earlier prize and placings stay as they are.
  if (!entry) return
  const { division } = entry
  const seat = ownSeat(division)
  const rounds = { [PRELIMINARIES]: OPENINGS[division]!, [FINALS]: finals[division]! }
  // Joins the prizes of both rounds into one list. Object keys are strings, hence `Number(round)`.
  career.prize = Object.entries(rounds).flatMap(
    ([round, matches]) => prizeOf(Number(round), division, levelOf(matches, seat) ?? 0)?.reward ?? [],
  )
  career.last = {
    stage: levelOf(finals[division]!, seat) ?? 0,
    count: winsOf(Object.values(rounds).flat(), seat),
  }
  // Lower stages are better, so `past` holds the best placing, and a tie takes the newer one.
  if (!career.past || career.last.stage <= career.past.stage) career.past = career.last
}

/** How many stages of the week that began then have ended. */
export const stagesOver = (week: number, time = now()) =>
  STAGES.filter(({ start }) => time >= week + WEEK - DAY + start + STAGE_LASTS).length

/** With every stage played whose time has gone by. */
export function careerOf(player: Player): Career {
  const career = kept(player)
  // Reads `career.week` afresh on each call, because `closeWeek` puts a new object there.
  const playDue = () => {
    const { week } = career
    while (week.stagesPlayed < stagesOver(week.start)) playFinals(player, career)
  }
  // Must come before `closeWeek`, which reads the prize from the finished finals.
  playDue()
  if (career.week.start === weekStart()) return career
  closeWeek(career)
  // The new week may already be in its Sunday evening. Weeks missed in between are skipped, not
  // played.
  playDue()
  return career
}

export const openingWinner = (player: Player, division: number) => {
  // The senior preliminaries stop before their final, so that division has no winner here.
  const seat = winnerOf(OPENINGS[division]!)
  return seat === undefined ? undefined : entrantAt(player, division, seat)
}

export function veteran(player: Player) {
  Object.assign(kept(player), {
    prize: prizeOf(PRELIMINARIES, 1, 5)?.reward,
    last: { stage: 5, count: 1 },
    past: { stage: 3, count: 4 },
  })
}
