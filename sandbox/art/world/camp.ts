/*
 * Builds one autumn land, 64 cells square, with a fixed seed. Grounds and put things are recorded
 * at once, while float and scatter only queue work that runs in call order when the land is first
 * drawn or asked where one can walk. Strewn things therefore avoid all that was put. The country
 * swaps names as it goes: oak comes out as maple, fir and cherry as ember.
 */
import { Land, type Places } from './land'

/**
 * The gate spot repeats the coordinates of the put gate, with posts three cells to either side, so
 * these move together. A guardian at [32, 33] also keeps [32, 35] free of strewn things that have
 * a body.
 */
export const campPlaces = {
  born: [32, 39],
  gate: [48, 22],
  folk: {
    guardian: [32, 33],
    warden: [28, 38],
    researcher: [25, 22],
    herald: [39, 22],
    racer: [47, 36],
  },
  wild: [
    [40, 37],
    [41, 44],
    [34, 46],
  ],
} satisfies Places

/** A guild's camp: the hall, the guardian's ring before it, tents, and the gate to the wilds. */
export const camp = new Land(64, 5, campPlaces, 'autumn')
  .winding('earth', 3.4, [32, 34], [33, 44], [31, 52], [32, 62])
  .winding('earth', 3, [32, 35], [24, 34], [17, 36])
  .winding('earth', 3, [32, 34], [44, 33], [48, 28], [48, 14])
  .ground('earth', 9, [17, 36])
  .ground('stone', 5, [23, 23], [41, 23])
  .ground('stone', 5, [32, 20], [32, 30])
  .ground('stone', 12, [32, 32])
  .winding('water', 7, [15, 50], [19, 51], [21, 53])

  .put('guildHall', [32, 19])
  .put('library', [22, 19])
  .put('tent', [41.5, 19], [14, 32], [20, 31], [50, 42])
  .put('campfire', [17, 36])
  .put('crates', [11.6, 36], [45.6, 43])
  .put('lamp', [27, 27], [37, 27], [28.6, 21], [35.4, 21], [45, 26], [51, 26])
  .put('gate', [48, 22])
  .put('gatePost', [45, 22], [51, 22])
  .put('sign', [35.6, 49])

  .float(['lily', 'reeds'], 6, [11, 46, 25, 57])
  .scatter(['oak', 'fir', 'oak'], 80, [0, 1, 64, 12], 2.4)
  .scatter(['oak', 'fir', 'cherry'], 60, [0, 57, 64, 66], 2.4)
  .scatter(['oak', 'fir'], 50, [0, 12, 9, 57], 2.4)
  .scatter(['oak', 'fir'], 50, [55, 12, 64, 57], 2.4)
  .scatter(['bush', 'cherry', 'stump'], 14, [10, 24, 54, 56], 5)
  .scatter(['flowers', 'grass', 'flowers'], 70, [8, 13, 56, 57], 2)
