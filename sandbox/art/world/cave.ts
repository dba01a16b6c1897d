/*
 * Lays out caverns on dark rock, where the floor strips alone decide what is open: a cell off
 * every cavern strip is blocked, and so is one less than 0.3 cells inside the edge. Tunnels must
 * overlap the chambers they join, or a part is cut off. The seed moves only what is strewn, since
 * chambers, tunnels and pools have fixed coordinates.
 */
import { Land, type Places } from './land'

/**
 * Land takes these spots as they are and does not check them against the floor. One moved onto
 * rock or into a pool would still be listed here, yet isBlocked would answer true for it.
 */
const places: Places = {
  born: [50, 86],
  gate: [50, 91],
  folk: {
    miner: [44, 84],
    digger: [42, 48],
    hermit: [18, 36],
    keeper: [50, 12],
  },
  wild: [
    [58, 50],
    [50, 56],
    [50, 20],
    [16, 68],
    [24, 74],
    [76, 70],
    [84, 66],
    [22, 32],
    [78, 30],
    [86, 36],
    [32, 58],
    [68, 44],
  ],
}

/** Caverns joined by tunnels, lit by crystals. */
export const caves = (seed: number) =>
  new Land(100, seed, places, 'rock')
    .ground('cavern', 22, [50, 84])
    .ground('cavern', 26, [44, 50], [56, 52])
    .ground('cavern', 22, [50, 16])
    .ground('cavern', 18, [16, 70], [22, 72])
    .ground('cavern', 18, [78, 70], [84, 68])
    .ground('cavern', 18, [18, 33], [22, 34])
    .ground('cavern', 18, [78, 32], [84, 34])
    .winding('cavern', 7, [50, 84], [50, 70], [44, 62], [46, 48], [56, 36], [50, 24], [50, 16])
    .winding('cavern', 6, [22, 72], [34, 62], [34, 52], [44, 50])
    .winding('cavern', 6, [78, 70], [68, 66], [66, 54], [56, 52])
    .winding('cavern', 6, [20, 34], [32, 40], [34, 46], [44, 50])
    .winding('cavern', 6, [80, 34], [68, 36], [66, 44], [56, 50])
    .winding('cavern', 6, [20, 34], [12, 50], [18, 70])
    .winding('cavern', 6, [82, 34], [90, 52], [82, 68])
    .winding('earth', 3, [50, 92], [50, 70], [44, 62], [46, 48], [56, 36], [50, 24], [50, 16])
    .winding('water', 5, [57, 57], [61, 55])
    .winding('water', 5, [12, 74], [15, 76])
    .winding('water', 4, [86, 30], [88, 32])

    .put('gate', [50, 91])
    .put('gatePost', [47, 91], [53, 91])
    .put('lamp', [44, 78], [56, 78], [40, 42], [58, 42], [45, 22], [55, 22])
    .put('crates', [42, 88], [59, 88], [77, 74])
    .put('campfire', [80, 72])
    .scatter(['crystal', 'crystal', 'glowcap', 'rock'], 80, [4, 4, 96, 96], 3.4)
