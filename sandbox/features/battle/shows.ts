import { TOKENS } from '../../art/battle/shapes'
import { FLIGHT } from '../../art/battle/shots'
import type { Rows, Tables } from '../../tables'
import { Buff } from './extras'

/** The effect is one of `art/battle`, drawn around a unit's origin and in its true size. */
type Show = [id: number, effect: string, row?: Omit<Rows['skillshow'], 'animpath'>]

/** The tint, the number and the bar come together, as the effect reaches its height. */
const BEAT = { time: 60, hitdelay: 60 }
const HELP = { time: 200, hitdelay: 200 }

const SHOWS: Show[] = [
  ...TOKENS.flatMap((_, element): Show[] => [
    [11100 + element, `cast-${element}`, { time: 420 }],
    [11200 + element, `shot-${element}`, { time: FLIGHT * 1000 }],
    // The client enlarges it by half.
    [11300 + element, `field-${element}`, { time: 800, scale: 67 }],
    [11400 + element, `hit-${element}`, BEAT],
  ]),
  [11501, 'heal', HELP],
  [11502, 'boost', HELP],
  [11503, 'hex', HELP],
  [11001, 'burn'],
  [11002, 'curse'],
  [11004, 'numb'],
  [11007, 'stronger'],
  [11008, 'weaker'],
  [11009, 'hold'],
  [11017, 'again'],
  [11018, 'reflect'],
  [11020, 'sleep'],
  [11026, 'taunt'],
]

/** What the client plays without a row of `skillshow`. */
const OTHERS: Show[] = [
  [10010, 'arrival'],
  [10037, 'turn'],
  [10056, 'fall'],
  [11003, 'shield'],
  [12001, 'giantFront'],
  [12002, 'giantBack'],
  [12003, 'awakeningFront'],
  [12004, 'awakeningBack'],
]

export const tables: Tables = {
  skillshow: Object.fromEntries(SHOWS.map(([id, , row]) => [id, { animpath: id, ...row }])),
  animpath: Object.fromEntries(
    [...SHOWS, ...OTHERS].map(([id, effect]) => [id, { type: 1, path: `battle/${effect}` }]),
  ),
  bufftype: {
    [Buff.burn]: { action: 11001 },
    [Buff.curse]: { action: 11002 },
    [Buff.numb]: { action: 11004, action2: 11009 },
    [Buff.stats]: { action: 11007, action1: 11008 },
    [Buff.sleep]: { action: 11020, action2: 11009 },
    [Buff.taunt]: { action: 11026 },
    [Buff.wilt]: { action: 11008 },
  },
}
