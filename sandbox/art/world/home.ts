import { Land, type Places } from './land'

const places: Places = {
  born: [36, 60],
  gate: [36, 66],
  folk: {
    breeder: [41, 15],
    gardener: [56, 64],
  },
  // sites for buildings
  wild: [
    [14, 28],
    [36, 28],
    [58, 28],
    [14, 42],
    [58, 42],
    [14, 56],
    [58, 56],
  ],
  lively: [
    [30, 43],
    [42, 43],
  ],
}

/** A farm with room for buildings. */
export const homes = (seed: number) => {
  const land = new Land(72, seed, places)
    .ground('earth', 4, [36, 14], [36, 68])
    .ground('earth', 3, [14, 32], [58, 32])
    .ground('earth', 3, [14, 46], [58, 46])
    .ground('earth', 3, [14, 60], [58, 60])
    .ground('stone', 12, [36, 44])
  for (const site of places.wild) land.ground('stone', 8, site)
  return land
    .put('nursery', [36, 13])
    .put('gate', [36, 66])
    .put('gatePost', [33, 66], [39, 66])
    .put('fountain', [36, 42])
    .put('garden', [24, 12], [48, 12], [25.6, 52], [46.4, 52])
    .put('fence', [20, 15], [23.2, 15], [26.4, 15], [45.6, 15], [48.8, 15], [52, 15])
    .put('well', [27, 38])
    .put('lamp', [32.4, 20], [39.6, 20], [32.4, 56], [39.6, 56])
    .put('sign', [41, 63])
    .scatter(['oak', 'cherry', 'fir'], 60, [0, 1, 72, 5], 2.2)
    .scatter(['oak', 'cherry', 'fir'], 70, [0, 66, 72, 74], 2.3)
    .scatter(['oak', 'fir'], 50, [0, 5, 4, 68], 2.3)
    .scatter(['oak', 'fir'], 50, [68, 5, 72, 68], 2.3)
    .scatter(['cherry', 'bush', 'flowers', 'flowers', 'grass'], 80, [5, 8, 67, 64], 2.6)
}
