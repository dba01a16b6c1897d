import { type Descent, descentOf } from '../../sandbox/features/underground/season'
import type { Player } from '../../sandbox/player'
import { tables } from '../../sandbox/tables'
import { enter, play, player, sees, until, views } from '../play'

export const curtainLifts = () => until(() => !views().includes('loading_map_sys'))

/** The veteran on his floor, with no season reward waiting. */
export async function goBelow(descent: Partial<Descent> = {}, more?: (player: Player) => void) {
  await play('veteran', {
    prepare(player) {
      Object.assign(descentOf(player), { settlement: undefined }, descent)
      more?.(player)
    },
  })
  await enter(tables.dungeonpass[descentOf(player).floor]!.map)
  await sees('btnLeave')
  await curtainLifts()
}
