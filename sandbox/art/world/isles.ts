/*
 * Lays islands on a sea that is only the country's background colour, so it is the lack of an isle
 * strip that blocks a cell there, not water. Sandbanks are narrow isle strips and open like any
 * floor. Bridges are different: they clear blocked cells after the floors are tested, and bodies
 * are marked later still, so a thing put on a bridge would block it.
 */
import { Land, type Places } from './land'

/**
 * The bridge at 50, 24.4, 5 wide and 13 long, opens columns 49 to 51 and rows 24 to 38, one row
 * beyond either end. Islands moved without their bridges and spots can leave these places out of
 * reach.
 */
const places: Places = {
  born: [50, 54],
  gate: [50, 62],
  folk: {
    skipper: [55, 60],
    diver: [22, 52],
    painter: [78, 24],
    collector: [24, 20],
  },
  wild: [
    [42, 44],
    [58, 44],
    [18, 50],
    [20, 24],
    [26, 16],
    [74, 22],
    [82, 26],
    [80, 56],
    [84, 52],
    [48, 86],
    [56, 84],
    [24, 82],
  ],
}

/** Islands with bridges and sandbanks between them. */
export const isles = (seed: number) =>
  new Land(100, seed, places, 'sea')
    .winding('isle', 26, [42, 48], [50, 46], [58, 50], [50, 58])
    .winding('isle', 18, [18, 20], [24, 18], [26, 22])
    .winding('isle', 18, [74, 24], [80, 22], [82, 26])
    .winding('isle', 16, [16, 52], [20, 50], [22, 54])
    .winding('isle', 16, [78, 56], [84, 54], [82, 58])
    .winding('isle', 18, [46, 86], [52, 86], [58, 84])
    .winding('isle', 14, [20, 82], [26, 80], [26, 84])
    .winding('isle', 5, [20, 52], [32, 54], [42, 50])
    .winding('isle', 5, [58, 52], [68, 54], [80, 56])
    .winding('isle', 5, [24, 20], [40, 24], [60, 22], [78, 24])
    .winding('isle', 5, [26, 82], [36, 88], [48, 86])
    .winding('earth', 3, [20, 52], [32, 54], [44, 50], [56, 50], [68, 54], [80, 56])
    .ground('earth', 3, [50, 36], [50, 68])
    .ground('stone', 9, [50, 52])
    .winding('water', 5, [63.5, 45], [65, 48])
    .bridge(50, 24.4, 5, 13)
    .bridge(50, 67, 5, 13)
    .bridge(20, 28, 4.4, 16)
    .bridge(81, 33, 4.4, 15)

    .put('lamp', [45.6, 48], [54.4, 48], [46, 66], [54, 66])
    .put('sign', [46, 57.6])
    .put('tent', [78, 20])
    .put('campfire', [72.6, 25.6])
    .put('crates', [24, 55], [58, 88])
    .put('lanternTree', [41, 56])
    .put('bench', [58, 56.6])
    .scatter(['palm', 'palm', 'palm', 'bush'], 120, [4, 4, 96, 96], 3)
    .scatter(['flowers', 'shell', 'grass', 'rock'], 120, [4, 4, 96, 96], 2.2)
