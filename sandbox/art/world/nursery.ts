/*
 * Makes a new indoor land on each call, laying boards and two carpets before the furniture; the
 * seed goes only to the land, so the layout written here is the same for all seeds.
 */
import { room } from './hall'
import { Land, type Places } from './land'

/**
 * The keeper shares x 28 with the start and the gate, and the other two stand 6 cells to either
 * side.
 */
const places: Places = {
  born: [28, 34],
  gate: [28, 40],
  folk: { keeper: [28, 25], matchmaker: [22, 30], nanny: [34, 30] },
  wild: [],
}

/** A warm room full of nests, small enough for its walls to be seen. */
export const nurseries = (seed: number) =>
  new Land(56, seed, places, 'rock')
    .ground('boards', 3, ...room(19.6, 24, 36.4, 42))
    .ground('carpet', 4.4, [28, 27], [28, 41])
    .ground('carpet', 9, [28, 32])
    .put('banner', [20.4, 22], [24.2, 22], [31.8, 22], [35.6, 22])
    .put('nest', [20.6, 25.6], [24.1, 25], [31.9, 25], [35.4, 25.6])
    .put('nest', [20.2, 36], [35.8, 36], [20.4, 40.4], [35.6, 40.4])
    .put('flowerPot', [19.2, 32.4], [36.8, 32.4], [24.4, 42], [31.6, 42])
