/*
 * Builds one snowy land when the module loads and shares it between all uses. Three earth paths
 * meet at [30, 33]: one comes up from the bottom through the gate, and two cross there on their
 * way to the wild places.
 */
import { Land, type Places } from './land'

/**
 * The gate and the wild places are written again as plain numbers in the land below, for the arch,
 * the paths and the stone, so a change here must be made there too.
 */
export const wildsPlaces = {
  born: [30, 35],
  gate: [30, 50],
  folk: {},
  wild: [
    [24, 38],
    [36, 38],
    [24, 27],
    [34, 26],
  ],
} satisfies Places

/** The snowy wilds behind a guild's gate: a crossing, and a ring of stone before each area. */
export const wilds = new Land(64, 11, wildsPlaces, 'snow')
  .winding('earth', 3, [30, 62], [29, 48], [30, 33])
  .winding('earth', 2.6, [24, 38], [30, 33], [34, 26])
  .winding('earth', 2.6, [36, 38], [30, 33], [24, 27])
  .ground('stone', 8, [24, 38])
  .ground('stone', 8, [36, 38])
  .ground('stone', 8, [24, 27])
  .ground('stone', 8, [34, 26])
  .winding('water', 8, [12, 24], [16, 19], [22, 17])

  .put('gate', [30, 50])
  .put('gatePost', [27, 50], [33, 50])
  .put('column', [39, 23], [37.6, 20], [31, 20])
  .put('crystal', [18.6, 27], [20, 23.4])
  .put('rock', [41.6, 36], [41, 40], [43, 38])
  .put('fir', [18, 36], [19, 40], [16, 38.6])
  .put('campfire', [34, 44])

  .scatter(['fir', 'oak', 'fir'], 90, [0, 1, 64, 14], 2.4)
  .scatter(['fir', 'oak'], 60, [0, 55, 64, 66], 2.4)
  .scatter(['fir', 'oak'], 60, [0, 14, 13, 55], 2.4)
  .scatter(['fir', 'oak'], 70, [47, 14, 64, 55], 2.4)
  .scatter(['grass', 'grass', 'rock'], 40, [12, 14, 48, 55], 3)
