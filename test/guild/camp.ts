import type { Player } from '../../sandbox/player'
import { play, sees, tap, until, views } from '../play'

/** The veteran goes from the guild's hall to its camp. */
export async function enterCamp(prepare?: (player: Player) => void) {
  await play('veteran', prepare && { prepare })
  await tap('Guild')
  await tap('To the camp')
  await sees('Guild bag', 'ndMole')
  await until(() => !views().includes('loading_map_sys'))
}
