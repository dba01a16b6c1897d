/*
 * Lays out open meadows once and lets callers vary the seed and the country. No floor strip is
 * used, so one can walk anywhere between the first and last row except in water and against
 * bodies. Things are strewn in call order: tree belts at the borders, then groves and high grass,
 * then loose trees, then flowers. Each step keeps its gap from what already stands, so changing
 * the order changes the picture.
 */
import type { CountryName } from './country'
import { Land, type Places } from './land'

/** Where things happen in the meadows, in cells. */
const places: Places = {
  born: [50, 16],
  gate: [50, 11],
  folk: {
    ranger: [54, 17],
    camper: [26, 28],
    angler: [62, 30],
    wanderer: [14, 58],
    sleeper: [66, 73],
  },
  wild: [
    [14, 34],
    [24, 36],
    [24, 50],
    [12, 50],
    [64, 40],
    [74, 44],
    [82, 42],
    [58, 86],
    [68, 87],
    [80, 86],
    [90, 87],
    [40, 87],
  ],
}

/** The Firefly Meadows: winding paths, a lake, a camp, and high grass where creatures hide. */
export const field = meadows(11)

/**
 * Has to stay a function declaration, because field calls it further up while the module loads; a
 * const arrow would not be initialised yet. The places must stay above that call for the same
 * reason. In another country the same calls give other things: with snow, oak becomes iceTree and
 * the thickets' grass becomes frost.
 */
export function meadows(seed: number, country: CountryName = 'meadow'): Land {
  // Rows 11 to 88 can be walked, so the gate at row 11 stands on the first of them, and the belts
  // at rows 1 to 8 and 94 to 102 are out of reach.
  return new Land(100, seed, places, country)
    .inSight(11, 88)
    .winding('earth', 4, [50, 4], [50, 18], [40, 30], [56, 44], [50, 60], [36, 72], [50, 84], [50, 96])
    .winding('earth', 3.4, [50, 40], [34, 44], [18, 38], [12, 56], [22, 64], [42, 66])
    .winding('earth', 3.4, [55, 50], [66, 54], [82, 50], [88, 66], [74, 80], [48, 82])
    .winding('earth', 3, [44, 26], [30, 20], [22, 24])
    .ground('earth', 9, [22, 25])
    .ground('stone', 11, [50, 13])
    .winding('water', 13, [70, 20], [80, 24], [78, 30])
    .winding('water', 4, [80, 28], [90, 38], [94, 36], [104, 44])
    .winding('water', 9, [18, 84], [25, 82], [28, 86])

    .put('gate', [50, 11])
    .put('gatePost', [47, 11], [53, 11])
    .put('lamp', [45, 15], [55, 15])
    .put('sign', [53.6, 21], [58.6, 44], [47, 78])
    .put('tent', [21, 23])
    .put('campfire', [24.4, 26])
    .put('crates', [17.6, 25.6])
    .put('stump', [27, 28], [21, 28.6])
    .put('lanternTree', [68, 70])
    .put('bench', [62, 72])
    .put('well', [8, 48])
    .put('rock', [62, 26], [88, 22], [66, 33], [13, 80], [34, 88], [84, 35.6])

    .float(['lily', 'lily', 'reeds'], 18, [60, 10, 90, 38])
    .float(['lily', 'reeds'], 9, [12, 76, 34, 92])
    .scatter(['oak', 'fir', 'fir'], 140, [0, 1, 100, 8], 2.2)
    .scatter(['oak', 'fir', 'oak', 'maple'], 110, [0, 94, 100, 102], 2.3)
    .scatter(['oak', 'fir', 'maple'], 90, [0, 5, 5, 95], 2.4)
    .scatter(['oak', 'fir', 'maple'], 90, [95, 5, 100, 95], 2.4)
    .scatter(['fir', 'fir', 'oak'], 46, [28, 48, 46, 62], 2.6)
    .scatter(['maple', 'maple', 'oak'], 40, [70, 56, 84, 78], 2.8)
    .thicket(150, [20, 42], 13, 14)
    .thicket(150, [74, 87.5], 20, 6.5)
    .thicket(120, [72, 42], 14, 6.5)
    .scatter(['oak', 'cherry', 'bush', 'rock', 'maple'], 80, [5, 6, 95, 94], 4.2)
    .scatter(['flowers', 'flowers', 'flowers', 'bush', 'stump'], 150, [2, 4, 98, 98], 2)
}
