/*
 * Builds a cavern town whose plan is fixed, while the seed shifts the ends of its river and
 * chooses the houses.
 */
import { Land, type Places } from './land'

export const undercityPlaces = {
  born: [30, 36],
  gate: [34, 24],
  folk: { monster: [30, 28] },
  wild: [
    [27, 33],
    [33, 33],
    [30, 40],
  ],
} satisfies Places

const { born, gate, folk } = undercityPlaces
const HOUSES = ['blueHouse', 'tealHouse', 'redHouse', 'library'] as const

/** A square of a town in a cavern: old houses and columns around the monster's place. */
export function undercities(seed: number): Land {
  // Steps through the list from the seed, so one town shows three of the four kinds, each twice:
  // seed 5 gives tealHouse, redHouse and library. The seed must be a whole number of at least 0,
  // or the index misses the list.
  const house = (at: number) => HOUSES[(seed + at) % HOUSES.length]!
  // Only the outer ends of the river move with the seed; its two middle spots stay, so it still
  // passes near [30, 42.5], where the bridge is put.
  return new Land(60, seed, undercityPlaces, 'rock')
    .ground('cavern', 38, [28, 28], [32, 28], [30, 38])
    .winding('water', 3, [13, 38 + (seed % 3)], [22, 43], [38, 42], [47, 44 - (seed % 4)])
    .ground('stone', 4, [30, 54], born, folk.monster, [30, 18])
    .ground('stone', 3, [15, 29], [45, 29])
    .ground('stone', 14, folk.monster)
    .ground('stone', 5, gate)
    .bridge(30, 39.6, 4, 5.6)
    .put(house(0), [23, 20], [42, 37.5])
    .put(house(1), [30, 17], [18, 37])
    .put(house(2), [37, 19], [17, 26])
    .put('column', [23.5, 25], [38.5, 27])
    .put('lamp', [26, 37], [34, 37])
    .scatter(['crystal', 'glowcap', 'glowcap', 'crates'], 40, [10, 10, 50, 56], 3)
}
