/*
 * Ranks players by the power of their strongest creature, taken from the roster or, for a
 * stranger, from the team.
 */
import type { Rankings } from '../rank/ranks'
import { creaturesOf } from './roster'

/** The species follows the power. */
function strongest(creatures: readonly { id: number; power: number }[]) {
  // Sorts a copy, so the given list keeps its order.
  const best = creatures.toSorted((a, b) => b.power - a.power)[0]
  return best ? [best.power, best.id] : [0]
}

export const rankings: Rankings = {
  125: { merit: (player) => strongest(creaturesOf(player)), stranger: ({ team }) => strongest(team) },
}
