import { type Descent, descentOf } from '../../sandbox/features/underground/season'
import type { Player } from '../../sandbox/player'
import { play, scrollTo, sees, tap, until, views } from '../play'

export const curtainLifts = () => until(() => !views().includes('loading_map_sys'))

/** By the hub's card, with no season reward waiting unless `descent` has one. */
export async function goBelow(descent: Partial<Descent> = {}, more?: (player: Player) => void) {
  await play('veteran', {
    prepare(player) {
      Object.assign(descentOf(player), { settlement: undefined }, descent)
      more?.(player)
    },
  })
  await tap('Adventure')
  await tap('Challenges')
  await scrollTo('Underground city')
  await tap('Underground city')
  await sees('btnLeave')
  await curtainLifts()
}
