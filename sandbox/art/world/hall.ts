import { Land, type Places } from './land'
import type { Spot } from './strip'

export const hallPlaces = {
  born: [28, 49],
  gate: [28, 52],
  folk: {
    leader: [28, 16],
    third: [28, 24],
    second: [28, 32],
    first: [28, 40],
  },
  wild: [
    [20, 20],
    [36, 20],
    [20, 30],
    [36, 30],
    [20, 40],
    [36, 40],
  ],
} satisfies Places

/** Goes around the walls, then to and fro between them: wide enough lines fill the room. */
export const room = (left: number, top: number, right: number, bottom: number): Spot[] => [
  [left, top],
  [right, top],
  [right, bottom],
  [left, bottom],
  [left, top],
  ...Array.from({ length: (bottom - top) / 2 }, (_, i): Spot[] => [
    [left + 1, top + i * 2],
    [right - 1, top + i * 2 + 1],
  ]).flat(),
]

/** One long room with a carpet, where trainers wait one behind the other. */
export const halls = (seed: number) =>
  new Land(56, seed, hallPlaces, 'rock')
    .ground('boards', 3, ...room(14, 13, 42, 51))
    .ground('carpet', 6, [28, 15], [28, 49.4])
    .ground('carpet', 9, [28, 15])
    .put('banner', [16, 11], [21, 11], [35, 11], [40, 11])
    .put('column', [18, 24], [38, 24], [18, 34], [38, 34], [18, 44], [38, 44])
    .put('flowerPot', [14, 14], [42, 14], [14, 51], [42, 51], [24, 13], [32, 13])
    .put('bench', [14.6, 29], [41.4, 29], [14.6, 39], [41.4, 39])
    .put('lamp', [23.6, 20], [32.4, 20], [23.6, 36], [32.4, 36])
