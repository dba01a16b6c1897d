import type { Tables } from '../../tables'
import { Buff } from './extras'

/** The colour of each element among the effects; the first is for skills without one. */
const COLOURS = [9, 0, 5, 3, 2, 1, 4, 2, 6]
const CHEST = [0, 60]

type Show = [
  id: number,
  effect: string,
  row: { time: number; speed?: number; scale?: number; deviation?: number[] },
]

const SHOWS: Show[] = [
  ...COLOURS.flatMap((colour, element): Show[] => [
    [11100 + element, `absorb-${colour}`, { time: 350, speed: 25000, deviation: CHEST }],
    [11200 + element, `flame-${colour}`, { time: 300, speed: 20000 }],
    [11300 + element, `blast-${colour}`, { time: 500, speed: 15000, scale: 150 }],
    [11400 + element, `burst-${colour}`, { time: 100, speed: 25000, deviation: CHEST }],
  ]),
  [11501, 'rise-3', { time: 300, speed: 15000 }],
  [11502, 'rise-2', { time: 300, speed: 15000 }],
  [11503, 'smoke-6', { time: 300, speed: 15000, deviation: CHEST }],
  [11001, 'flame-0', { time: 0, scale: 60 }],
  [11002, 'flame-6', { time: 0, scale: 60 }],
  [11004, 'orbit-2', { time: 0, deviation: CHEST }],
  [11007, 'rise-2', { time: 0, scale: 60 }],
  [11008, 'rise-6', { time: 0, scale: 60 }],
  [11009, 'burst-6', { time: 0, deviation: CHEST }],
  [11017, 'orbit-4', { time: 0, deviation: CHEST }],
  [11018, 'burst-5', { time: 0, deviation: CHEST }],
  [11020, 'moon', { time: 0, scale: 50, deviation: [40, 110] }],
  [11026, 'target-0', { time: 0, deviation: CHEST }],
]

export const tables: Tables = {
  skillshow: Object.fromEntries(
    SHOWS.map(([id, , row]) => [id, { animpath: id, hitdelay: row.time, ...row }]),
  ),
  animpath: Object.fromEntries(SHOWS.map(([id, effect]) => [id, { type: 0, path: `effect/${effect}` }])),
  bufftype: {
    [Buff.burn]: { action: 11001 },
    [Buff.curse]: { action: 11002 },
    [Buff.numb]: { action: 11004, action2: 11009 },
    [Buff.stats]: { action: 11007, action1: 11008 },
    [Buff.sleep]: { action: 11020, action2: 11009 },
    [Buff.taunt]: { action: 11026 },
  },
  sound: Object.fromEntries(
    [1400, 1401, 1402, 1403, 1404, 1405, 1406, 1407, 1408, 1410, 1411, 1412].map((id) => [
      id,
      { TypeId: 1, wedPath: 'sound/step.wav', loop: 0, volumeAcquiescent: 50 },
    ]),
  ),
}
