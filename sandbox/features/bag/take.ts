import type { Player } from '../../player'
import { give, itemsOf } from '../item/bag'

/** Takes so many of an item out of the bag, unless there are too few. */
export function take(player: Player, id: number, count: number): boolean {
  if ((itemsOf(player).find((item) => item.id === id)?.count ?? 0) < count) return false
  give(player, id, -count)
  return true
}
