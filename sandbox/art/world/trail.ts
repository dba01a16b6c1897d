/*
 * Lays a main path from the bottom edge through the start and two clearings to the gate, with a
 * side path to each nook. Paths, ponds and signs come before the plants are scattered. The paths
 * are bound to the shared places, so moving a place moves the end of its path, though the bends
 * between are fixed numbers.
 */
import type { CountryName } from './country'
import { Land, type Places } from './land'

export const trailPlaces = {
  born: [32, 53],
  gate: [32, 14],
  folk: { first: [35, 41], second: [34, 25] },
  /** Nooks beside the way. */
  wild: [
    [41, 50],
    [15, 33],
    [50, 33],
  ],
} satisfies Places

/**
 * The order of the wild places matters, as each side path below names its nook by index.
 */
const { born, gate, folk, wild } = trailPlaces

/** A way through thick wood, with two clearings on it and nooks beside it. */
export function trails(seed: number, country: CountryName): Land {
  const land = new Land(64, seed, trailPlaces, country)
    .winding('earth', 4, [32, 60], born, folk.first, [30, 33], folk.second, gate)
    .winding('earth', 3, [32, 52], [37, 53], wild[0]!)
    .winding('earth', 3, [30, 33], [22, 31], wild[1]!)
    .winding('earth', 3, [31, 33], [42, 36], wild[2]!)
    .ground('stone', 8, gate)
    .winding('water', 7, [14, 48], [18, 52])
    .winding('water', 6, [50, 17], [54, 20])
    .put('lamp', [27, 14], [37, 14], [28, 55])
    .put('sign', [35.4, 56])
  // The wide clearings and the smaller nooks are added to the same land in place, so the results
  // of these calls can be dropped.
  for (const clearing of Object.values(folk)) land.ground('earth', 13, clearing)
  for (const nook of wild) land.ground('earth', 6, nook)
  return land
    .float(['lily', 'reeds'], 8, [8, 12, 58, 58])
    .scatter(['fir', 'fir', 'oak', 'maple'], 210, [0, 2, 64, 66], 2.8)
    .scatter(['flowers', 'flowers', 'grass', 'bush', 'glowcap'], 90, [2, 4, 62, 62], 2)
}
