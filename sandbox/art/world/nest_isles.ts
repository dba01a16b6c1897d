/*
 * Builds a single land once, when the module loads, with a fixed size and seed, so every use
 * shares one object. The islands and the land bridges between them are laid first, then clearings
 * around the wild places, then the scattered plants and stones. The later statements drop what the
 * calls return, so they rely on each call changing the land itself.
 */
import { Land, type Places } from './land'

export const nestPlaces = {
  born: [58, 34],
  gate: [58, 50],
  folk: {},
  /** The first three are in sight when the map opens. */
  wild: [
    [46, 24],
    [67, 41],
    [47, 58],
    [83, 14],
    [17, 38],
    [80, 80],
  ],
} satisfies Places

const { wild } = nestPlaces

/** A chain of islands with a clearing for each nest. */
export const nestIsles = new Land(100, 11, nestPlaces, 'sea')
  .winding('isle', 21, [42, 23], [49, 21])
  .winding('isle', 20, [67, 39], [71, 43])
  .winding('isle', 22, [43, 57], [49, 60])
  .winding('isle', 20, [80, 13], [87, 15])
  .winding('isle', 21, [15, 35], [17, 42])
  .winding('isle', 22, [76, 81], [85, 78])
  .winding('isle', 16, [16, 80], [26, 86])
  .winding('isle', 12, [12, 11], [18, 9])
  .winding('isle', 7, [46, 24], [59, 30], [67, 41], [60, 53], [47, 58])
  .winding('isle', 6, [50, 18], [64, 13], [83, 14])
  .winding('isle', 6, [17, 36], [27, 27], [42, 24])
  .winding('isle', 6, [48, 63], [58, 77], [80, 80])
  .winding('earth', 2.6, [46, 24], [59, 30], [67, 41], [60, 53], [47, 58])
  .put('lanternTree', [20, 84])
  .put('tent', [15, 11])

// Each clearing is centred one cell above its place: [46, 24] gets its earth around [46, 23].
for (const [x, y] of wild) nestIsles.ground('earth', 13, [x, y - 1])
nestIsles
  .scatter(['palm', 'palm', 'bush', 'crystal'], 100, [3, 3, 97, 97], 3)
  .scatter(['flowers', 'shell', 'grass', 'rock'], 120, [3, 3, 97, 97], 2)
