import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { watch } from '../battle/battle'
import { fightUnseen } from '../battle/course'
import { type Fighter, type Team, teamFrom, teamOf } from '../battle/teams'
import { type Match, OPENINGS } from './knockout'
import { rivalWith } from './rivals'
import { FINALS, PRELIMINARIES, VENUE_GAIN, VENUES } from './rules'
import { careerOf, entrantAt } from './season'

const FIRST_REPLAY = 1_000_000_000
const LEAGUE_BATTLE = 29
/** What is left of the loser's strength with each new try. */
const OFF_DAY = [1, 0.7, 0.4, 0.15, 0.02]

/** Byes have no replay, nor has every fourth match of the preliminaries. */
export function replayOf(
  round: number,
  division: number,
  at: number,
  { two, winner }: Match,
): number | undefined {
  if (two === undefined || winner === undefined || (round === PRELIMINARIES && at % 4 === 2)) return undefined
  return FIRST_REPLAY + 1000 * round + 100 * division + at
}

/** The venue of a finals match, by its place among all seven. */
export const venueOf = (division: number, at: number) => VENUES[(division + at) % VENUES.length]!

const changed = (
  team: Team,
  stats: ('attack' | 'magic' | 'defence' | 'speed' | 'maxHp')[],
  times: number,
): Team => ({
  ...team,
  fighters: team.fighters.map((fighter): Fighter => {
    const scaled = stats.map((stat) => [stat, Math.ceil(fighter[stat] * times)])
    return { ...fighter, ...Object.fromEntries(scaled) }
  }),
})

/** The battles are fought only when somebody wants to see one, and then so that they end as the bracket says. */
export function reenact(player: Player, hisId: number): number | undefined {
  const code = hisId - FIRST_REPLAY
  const [round, division, at] = [Math.floor(code / 1000), Math.floor(code / 100) % 10, code % 100]
  const match = (round === FINALS ? careerOf(player).week.finals : OPENINGS)[division]?.[at]
  if (match?.two === undefined || replayOf(round, division, at, match) !== hisId) return undefined
  const teamAt = (seat: number, form: number) => {
    const rival = rivalWith(entrantAt(player, division, seat).roleId)
    const team = rival ? teamFrom({ index: 1, info: rival.team, formInfo: [] }) : teamOf(player)
    const fielded = round === FINALS ? changed(team, [venueOf(division, at).stat], VENUE_GAIN) : team
    return seat === match.winner ? fielded : changed(fielded, ['attack', 'magic', 'maxHp'], form)
  }
  for (const form of OFF_DAY) {
    const fought = fightUnseen({
      type: LEAGUE_BATTLE,
      team: teamAt(match.one, form),
      foes: teamAt(match.two, form),
      seed: code,
    })
    if (fought.won === (match.winner === match.one)) return fought.hisId
  }
  return undefined
}

export const messages: Handlers = {
  'Battle.MsgWatchHistoryReq': {
    when: ({ hisId }) => hisId >= FIRST_REPLAY,
    answer: (player, { hisId }) => watch(player, reenact(player, hisId) ?? 0),
  },
}
