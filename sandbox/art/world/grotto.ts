/*
 * Draws a small rock land with one cavern, where the seed changes the strewn things and also the
 * pool: its first point is at x 17, 18 or 19 for seeds 0, 1 and 2.
 */
import { Land, type Places } from './land'

export const grottoPlaces = {
  born: [28, 31],
  gate: [34, 26],
  folk: { guardian: [28, 25] },
  wild: [
    [26, 27],
    [28, 29],
    [30, 27],
    [32, 29],
  ],
} satisfies Places

export const GROTTO_SIZE = 56

/** One round cavern with a guardian's ring in it. */
export const grottos = (seed: number) =>
  new Land(GROTTO_SIZE, seed, grottoPlaces, 'rock')
    .ground('cavern', 26, [26, 25], [30, 25], [28, 40])
    .ground('earth', 3, [28, 48], [28, 28], [34, 26.4])
    .ground('stone', 9, [28, 25])
    .winding('water', 4, [17 + (seed % 3), 31], [20, 33])
    .put('lamp', [23, 28], [23, 21], [33, 21])
    .scatter(['crystal', 'crystal', 'glowcap', 'rock'], 34, [12, 12, 44, 52], 3.2)
