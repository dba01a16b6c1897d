import { offered, tellFeatures } from '../../feature'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import type { Creature } from '../elves/creature'
import { creatureOf, regroup } from '../elves/roster'
import { changeRole, roleOf } from '../role/role'
import { type Lineup, lineupOf, lineupsOf, membersOf, TEAM_KINDS, TeamType } from './teams'

type Members = Lineup['members']

/** Whether a mode lets a team be made up so; if not, it refuses the player itself. */
export type TeamRules = Record<number, (player: Player, members: Members, lineup: Lineup) => boolean>

declare module '../../feature' {
  interface Offers {
    teamRules: TeamRules
  }
  interface Moments {
    /** The player has changed the members of a team. */
    regrouped(player: Player, lineup: Lineup): void
  }
}

export const NO_MEMBERS = refusal(
  '队伍里还没有精灵',
  'That team has no creatures yet',
  '팀에 정령이 없습니다',
)

/** A creature serves in one team of a type; those that fight don't assist. */
function isTaken(player: Player, creature: Creature, lineup: Lineup) {
  if (TEAM_KINDS[lineup.teamType]!.lends) return false
  const shared: number[] = [TeamType.battle, TeamType.assist]
  const rivals = shared.includes(lineup.teamType) ? shared : [lineup.teamType]
  return lineupsOf(player).some(
    (other) => other !== lineup && rivals.includes(other.teamType) && other.members.includes(creature),
  )
}

function change(player: Player, lineup: Lineup, members: Members) {
  const present = members.filter((member) => member !== undefined)
  const fits =
    members.length <= TEAM_KINDS[lineup.teamType]!.size &&
    new Set(present).size === present.length &&
    (present.length > 0 || lineup.teamType !== TeamType.battle) &&
    !present.some((creature) => isTaken(player, creature, lineup))
  if (!fits) return player.refuse()
  if (offered('teamRules')[lineup.teamType]?.(player, members, lineup) === false) return
  regroup(player, lineup, members)
  tellFeatures('regrouped', player, lineup)
}

export const messages: Handlers = {
  // A creature takes the place of another, the slot that is named or the next free one; or it leaves.
  'CardTeam.MsgReplaceCardReq'(player, { teamType, index, uid, replace, taruid, pos }) {
    const lineup = lineupOf(player, teamType, index)
    const creature = creatureOf(player, uid)
    if (!lineup || !creature) return player.refuse()
    const members = [...lineup.members]
    const from = members.indexOf(creature)
    const to = taruid ? members.findIndex((each) => each?.uid === taruid) : pos ? pos - 1 : members.length
    if (replace ? to < 0 || to >= TEAM_KINDS[lineup.teamType]!.size : from < 0) return player.refuse()
    if (from >= 0) members[from] = replace ? members[to] : undefined
    if (replace) members[to] = creature
    change(player, lineup, members)
  },

  'CardTeam.MsgReplaceCardListReq'(player, { teamType, index, uidInPos }) {
    const lineup = lineupOf(player, teamType, index)
    if (!lineup || uidInPos.some((uid) => uid && !creatureOf(player, uid))) return player.refuse()
    change(
      player,
      lineup,
      uidInPos.map((uid) => creatureOf(player, uid)),
    )
  },

  'CardTeam.MsgSetDefaultTeamReq'(player, { index }) {
    const lineup = lineupOf(player, TeamType.battle, index)
    if (!lineup || index > roleOf(player).trainerlv) return player.refuse()
    if (membersOf(lineup).length === 0) return player.refuse(NO_MEMBERS)
    changeRole(player, { defaultteam: index })
  },
}
