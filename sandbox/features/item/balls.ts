import type { Player } from '../../player'
import { give } from './goods'

const BALLS = 3

/** What the balls hold that are still shut, by their numbers. */
export type Balls = Map<number, { id: number; count: number }>

/** They are offered no longer. Whoever has missed the pick, by a reload or a lost answer, still gets the free one. */
export function putAway(player: Player, balls: Balls): void {
  const free = balls.size === BALLS && balls.get(1)
  if (free) give(player, free.id, free.count)
  balls.clear()
}
