/*
 * Builds a street from the bottom of the map up to its gate, with one gym, two lamps, a bench and
 * a flower pot at each of three fixed entrances. Paving and buildings go down first, then the pond
 * and the scattered plants. The entrances come from the shared places, so all streets have the
 * same plan and differ by seed, country and gyms.
 */
import type { CountryName } from './country'
import { Land, type Places } from './land'
import type { ThingName } from './things'

export const streetPlaces = {
  born: [32, 56],
  gate: [32, 13],
  /** The entrances of the gyms. */
  folk: { first: [23, 50], second: [41, 38], third: [23, 26] },
  wild: [[32, 44]],
} satisfies Places

const { gate, folk } = streetPlaces

/** A paved street with three gyms to its sides, and a gate at its end if it leads on. */
export function street(
  seed: number,
  country: CountryName,
  gyms: readonly ThingName[],
  leadsOn: boolean,
): Land {
  const land = new Land(64, seed, streetPlaces, country)
    .ground('stone', 4.4, [32, 66], gate)
    .ground('stone', 9, gate)
  // Entrances and gyms are matched by position, so the list of gyms needs at least three names.
  for (const [at, [x, y]] of Object.values(folk).entries()) {
    // This is -1 left of the middle line x 32 and 1 right of it, and mirrors the furniture. For
    // the entrance [23, 50] the lamps stand at x 17 and 35.2, and the bench across the street at x
    // 38.
    const side = Math.sign(x - 32)
    land
      .ground('stone', 4, [32, y + 2], [x, y + 2])
      .ground('stone', 8, [x, y + 1])
      .put(gyms[at]!, [x, y - 1])
      .put('lamp', [x + 6 * side, y + 2], [32 - 3.2 * side, y + 2])
      .put('bench', [32 - 6 * side, y + 1])
      .put('flowerPot', [32 - 8.6 * side, y + 1])
  }
  if (leadsOn) land.put('gate', [32, 12.6]).put('gatePost', [29, 12.6], [35, 12.6])
  else land.put('fountain', [32, 12])
  return land
    .winding('water', 6, [14, 37], [19, 36])
    .float(['lily', 'reeds'], 4, [10, 32, 24, 42])
    .scatter(['oak', 'cherry', 'fir', 'oak'], 130, [0, 2, 64, 66], 3)
    .scatter(['flowers', 'flowers', 'bush', 'grass'], 90, [2, 4, 62, 62], 2)
}
