import type { Player } from '../../player'
import { rewards } from '../../rewards'
import { card } from '../elves/species'
import { startBattle } from './battle'
import { showFight } from './show_fight'
import { type Team, teamOf, wildTeam } from './teams'

/** So many teams that mirror the player's in number. */
function partners(player: Player, count: number): Team[] {
  const size = teamOf(player).fighters.length
  const species = Object.keys(card).map(Number)
  return Array.from({ length: count }, (_, team) =>
    wildTeam(
      Array.from(
        { length: count > 1 ? Math.ceil(size / 2) : size },
        (_, i) => species[(9 + 3 * (i + team)) % species.length]!,
      ),
      size * 4,
      { boss: size > 1 && team === count - 1, formation: team + 2 },
    ),
  )
}

const PRIZE = rewards([3, 120], [2, 860], [4, 315], [6022, 5], [6034, 2])

/** A console command; its words are the fight (2 is the show fight) and the battle's type. */
const trial =
  (teams: number, auto: boolean) =>
  (player: Player, which = '1', type = '1') => {
    const match =
      which === '2' && teams === 1
        ? showFight(Number(type))
        : { type: Number(type), team: teamOf(player), foes: partners(player, teams) }
    startBattle(player, {
      ...match,
      auto,
      ended: ({ won }, result) => result(won ? { reward: PRIZE, args: [5, 9] } : {}),
    })
  }

export const commands = {
  battlestart: trial(1, false),
  battleautostart: trial(1, true),
  multibattle: trial(3, true),
}
