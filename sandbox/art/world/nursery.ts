import { room } from './hall'
import { Land, type Places } from './land'

const places: Places = {
  born: [28, 31],
  gate: [28, 37],
  folk: { keeper: [28, 22], matchmaker: [22, 27], nanny: [34, 27] },
  wild: [],
}

/** A warm room full of nests. */
export const nurseries = (seed: number) =>
  new Land(56, seed, places, 'rock')
    .ground('boards', 3, ...room(14, 14, 42, 42))
    .ground('carpet', 4.4, [28, 24], [28, 38])
    .ground('carpet', 9, [28, 29])
    .put('banner', [19, 12], [25, 12], [31, 12], [37, 12])
    .put('nest', [19, 18], [23.4, 17.4], [32.6, 17.4], [37, 18], [19, 23], [37, 23], [20, 35], [36, 35])
    .put('flowerPot', [14.6, 15], [41.4, 15], [14.6, 41], [41.4, 41], [24.4, 39], [31.6, 39])
    .put('bench', [15, 29], [41, 29])
    .put('lamp', [24.4, 21], [31.6, 21])
