import type { Commands } from '../gm/commands'
import { passStages } from './stages'

export const commands: Commands = {
  setmainpass: (player, stage = '') =>
    /^\d+$/.test(stage) ? passStages(player, Number(stage)) : player.refuse(),
}
