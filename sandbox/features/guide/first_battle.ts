import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { COINS, CREATURE_EXPERIENCE, rewards } from '../../rewards'
import { tables } from '../../tables'
import { inBattle, startBattle } from '../battle/battle'
import { type Team, teamOf, wildTeam } from '../battle/teams'
import { STARTERS } from '../elves/species'
import { EXPERIENCE } from '../role/levels'

const FIRST_BATTLE = 28
/** With this luck neither blow misses. */
const SEED = 1

const prizeOf = state(() => ({ taken: false }))

export const inFirstBattle = (player: Player) => inBattle(player, FIRST_BATTLE)

/** The rival has the starter that is weak against the player's. It is quick, does next to no harm, and falls at the second blow. */
function rivalOf(team: Team): Team {
  const chosen = STARTERS.indexOf(team.fighters[0]?.species ?? 0)
  const { fighters, formation } = wildTeam([STARTERS.at(chosen - 1)!], 1)
  const harmless = { maxHp: 75, attack: 0, magic: 0, speed: 999, skills: [], traits: [] }
  return { formation, fighters: fighters.map((fighter) => ({ ...fighter, ...harmless })) }
}

/** The trainer's second level, and the creature's. */
const prize = () =>
  rewards(
    [EXPERIENCE, tables.protagonist[1]!.exp!],
    [CREATURE_EXPERIENCE, tables.cardlevel[1]!.exp!],
    [COINS, 500],
  )

export const messages: Handlers = {
  'Setting.MsgGuideBattleReq'(player) {
    const team = teamOf(player)
    startBattle(player, {
      type: FIRST_BATTLE,
      team,
      foes: rivalOf(team),
      seed: SEED,
      ended({ won }, result) {
        const pays = won && !prizeOf(player).taken
        if (pays) prizeOf(player).taken = true
        result(pays ? { reward: prize() } : {})
      },
    })
  },
}
