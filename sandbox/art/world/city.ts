import { Land, type Places } from './land'
import type { Spot } from './strip'

/** Where things happen in the city, in cells. */
const places: Places = {
  born: [50, 50],
  gate: [50, 91],
  folk: {
    doctor: [54, 46],
    rival: [60, 50],
    study: [57, 19],
    guildMaster: [47, 17],
    librarian: [23, 19],
    breeder: [67, 19],
    nurse: [46, 50],
    shopkeeper: [29, 47],
    gymLeader: [66, 47],
    postman: [17, 47],
    trader: [66, 62],
    angler: [52, 36],
    gardener: [20, 66],
    guard: [46, 86],
    elder: [31, 89],
  },
  wild: [],
}

/** South of the square, where a trainer who arrives sees it between the buttons. */
export const homeDoor: Spot = [42.2, 60]

/** Lantern City: a round market place, a river north of it, the gate to the field in the south. */
export const city = new Land(100, 7, places)
  .inSight(11, 91)
  .ground('stone', 6, [50, 16], [50, 98])
  .ground('stone', 6, [5, 50], [95, 50])
  .ground('stone', 5, [8, 21], [92, 21])
  .ground('stone', 5, [8, 77], [92, 77])
  .ground('stone', 4, [20, 21], [20, 77])
  .ground('stone', 4, [80, 21], [80, 77])
  .ground('stone', 20, [50, 50])
  .ground('stone', 5, homeDoor, [48, 60])
  .ground('stone', 13, [50, 19])
  .ground('stone', 13, [50, 87])
  .ground('stone', 12, [66, 62])
  .ground('stone', 4, [66, 62], [66, 50])
  .ground('earth', 3, [33, 77], [33, 92], [46, 92])
  .winding('water', 5, [-4, 34], [10, 30], [30, 33], [50, 31], [70, 33], [88, 29], [104, 32])
  .winding('water', 8, [28, 62], [33, 60], [36, 64])
  .bridge(20, 28.4, 4.4, 6.6)
  .bridge(50, 27.6, 6.4, 7)
  .bridge(80, 27.4, 4.4, 7)

  .put('guildHall', [50, 15])
  .put('redHouse', [12, 18], [74, 18])
  .put('blueHouse', [28, 18], [90, 18])
  .put('tealHouse', [36, 18], [82, 18])
  .put('library', [20, 18])
  .put('nursery', [64, 18])

  .put('tealHouse', [34, 46])
  .put('shop', [26, 46])
  .put('gym', [71, 46])
  .put('post', [14.4, 46])
  .put('tealHouse', [6.6, 46])
  .put('redHouse', [85.6, 46])
  .put('blueHouse', [93.2, 46])

  .put('redHouse', [6.6, 74], [42, 74])
  .put('blueHouse', [14.4, 74], [74, 74])
  .put('tealHouse', [26, 74], [93.2, 74])
  .put('nursery', [85.6, 74])
  .put('shop', [58, 74])

  .put('careHouse', [42, 43.2])
  .put('blueHouse', [58, 43.2])
  .put('fountain', [50, 46])
  .put('lamp', [46.4, 43.6], [53.6, 43.6], [43, 55], [57, 55], [46.4, 26], [53.6, 26], [46.4, 37], [53.6, 37])
  .put('lamp', [46.4, 66], [53.6, 66], [46.4, 82], [53.6, 82], [17.4, 54], [22.6, 54], [77.4, 54], [82.6, 54])
  .put('lamp', [44, 18], [56, 18], [17.4, 38], [22.6, 38], [77.4, 38], [82.6, 38])
  .put('bench', [41.6, 49], [58.4, 49], [28, 57.6], [38, 57.4], [45, 21], [55, 21], [29.6, 95])
  .put('stall', [62, 61], [70, 61], [62, 67], [70, 67])
  .put('crates', [73.6, 63], [58.4, 66])
  .put('well', [10, 60])
  .put('lanternTree', [26, 93])
  .put('homeDoor', homeDoor)
  .put('gate', [50, 91])
  .put('gatePost', [47, 91], [53, 91])
  .put('sign', [45, 91.4])
  .put('garden', [8, 65], [14.6, 65], [88, 64], [94, 64], [87, 26], [28, 26.6], [68, 26.4])
  .put('fence', [5, 56], [8.2, 56], [11.4, 56], [14.6, 56], [86, 56], [89.2, 56], [92.4, 56])

  .float(['lily'], 9, [26, 57, 42, 68])
  .float(['lily', 'reeds'], 12, [0, 26, 100, 36])
  .scatter(['oak', 'oak', 'fir', 'cherry'], 90, [0, 1, 100, 9.5], 2.4)
  .scatter(['oak', 'fir', 'cherry', 'oak'], 130, [0, 83, 100, 102], 2.5)
  .scatter(['oak', 'fir'], 40, [0, 10, 3, 100], 2.4)
  .scatter(['oak', 'fir'], 40, [97, 10, 100, 100], 2.4)
  .scatter(['oak', 'cherry', 'cherry', 'bush'], 90, [3, 22, 97, 96], 3.2)
  .scatter(['flowers', 'flowers', 'bush', 'grass'], 130, [2, 10, 98, 98], 1.8)
