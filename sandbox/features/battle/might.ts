import { hatch } from '../elves/roster'
import { type Team, wildTeam } from './teams'

const STATS = ['maxHp', 'attack', 'magic', 'defence', 'ward', 'speed'] as const

/** Creatures of these species, made as strong as the power that the client shows for them. */
export function teamOfPower(species: readonly number[], level: number, power: number, formation = 1): Team {
  const team = wildTeam(species, level, { formation })
  const share = power / species.reduce((sum, id) => sum + hatch(0, id, level).power, 0)
  for (const fighter of team.fighters)
    for (const stat of STATS) fighter[stat] = Math.max(1, Math.round(fighter[stat] * share))
  return team
}
