/*
 * Builds a farm where each wild spot is a building site rather than a place for creatures. The
 * sites drive the stone patches, so adding one to the list also paves it.
 */
import { Land, type Places } from './land'

const places: Places = {
  born: [28, 42],
  gate: [28, 50],
  folk: { pilot: [34, 46] },
  // Plots, from the gate inwards; the trainer stands four rows before each.
  wild: [
    [22, 37],
    [34, 37],
    [22, 27],
    [34, 27],
    [22, 17],
    [34, 17],
    [11, 27],
    [45, 27],
  ],
  lively: [
    [39, 23],
    [21, 45],
  ],
}

/** A farm with room for buildings. */
export const homes = (seed: number) => {
  // Each cross way lies 4.4 rows below a row of sites, 27 + 4.4 = 31.4 for instance, so whoever
  // stands four rows before a site is on earth.
  const land = new Land(60, seed, places)
    .ground('earth', 3.4, [28, 12], [28, 52])
    .ground('earth', 2.4, [22, 21.4], [34, 21.4])
    .ground('earth', 2.4, [11, 31.4], [45, 31.4])
    .ground('earth', 2.4, [22, 41.4], [34, 41.4])
  // Stone covers earth whatever the order of calls, and as a way it also keeps strewn things off
  // the site.
  for (const site of places.wild) land.ground('stone', 6.4, site)
  return land
    .put('redHouse', [28, 11])
    .put('gate', [28, 50])
    .put('gatePost', [25, 50], [31, 50])
    .put('fountain', [45, 39])
    .put('garden', [12, 17], [44, 17], [12, 39])
    .put('fence', [17, 50], [20.2, 50], [39, 50], [42.2, 50])
    .put('well', [20, 11])
    .put('lamp', [16.4, 29.6], [39.6, 29.6])
    .scatter(['oak', 'cherry', 'fir'], 50, [0, 1, 60, 6], 2.2)
    .scatter(['oak', 'cherry', 'fir'], 110, [0, 54, 60, 62], 2.3)
    .scatter(['oak', 'fir'], 45, [0, 5, 5, 54], 2.3)
    .scatter(['oak', 'fir'], 70, [52, 5, 60, 54], 2.3)
    .scatter(['cherry', 'bush', 'flowers', 'flowers', 'grass'], 60, [5, 8, 52, 50], 2.6)
}
