import type { Player } from '../../player'
import { type Team, teamFrom, teamOf } from '../battle/teams'
import { TeamType, teamsOf } from '../formation/teams'
import { hasBuff } from '../stages/buffs'
import { boostOf, buffOf, GYM_IDS } from './gyms'

/** The gym team, or the default battle team while there is none, with the buff of a gym that is held. */
export function gymTeamOf(player: Player): Team {
  const [own] = teamsOf(player, TeamType.gym)
  const team = own?.info.length ? teamFrom(own) : teamOf(player)
  for (const stat of GYM_IDS.filter((id) => hasBuff(player, buffOf(id))).map(boostOf))
    for (const fighter of team.fighters) fighter[stat] = Math.round(fighter[stat] * 1.1)
  return team
}
