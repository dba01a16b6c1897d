import { creaturesOf, regroup } from '../../sandbox/features/elves/roster'
import { lineupOf, TeamType } from '../../sandbox/features/formation/teams'
import type { Player } from '../../sandbox/player'
import { open, play, sees } from '../play'

const TRIAL_WAY = 158

export const trialTeam = (player: Player, index: number) => lineupOf(player, TeamType.trial, index)!

/** With the first three of the first battle team, who serve in no trial team. */
export const fillThirdTeam = (player: Player) =>
  regroup(player, trialTeam(player, 3), creaturesOf(player).slice(0, 3))

export async function openTrial(prepare?: (player: Player) => void) {
  await play('veteran', { prepare })
  await open(TRIAL_WAY)
  await sees('Find a match')
}
