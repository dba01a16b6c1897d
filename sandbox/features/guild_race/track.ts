/*
 * Lays out the race track and supplies the icons, animations and settings with which it is shown.
 * Every run gets a fresh track: rows of obstacles at even distances over three lanes, each with an
 * open lane, a trail of coins and one pickup. The type numbers are shared with the race, which
 * decides what an item is worth.
 */
import type { AllianceRun } from '../../../src/protocol'
import { dice } from '../../dice'
import { constant, type Tables } from '../../tables'

export const [BOX, FINE_BOX, COIN, DIAMOND] = [30001, 30002, 40001, 40002]
export const [METRES, POINTS_PER_METRE] = [700, 10]

const OBSTACLES = [50001, 50002, 50003, 50001, 50004, 50002, 50003, 50005]
/**
 * Repeated entries make an item more common. The list is shuffled for each track and then dealt
 * out row by row, starting over after the twelfth.
 */
const PICKUPS = [10001, BOX, 20001, 10002, DIAMOND, 10001, BOX, 20002, 10001, FINE_BOX, COIN, COIN]
/** Metres before the first row of obstacles, and between two. */
const [RUN_UP, APART] = [30, 20]

const ANIMATIONS = ['coin', 'diamond', 'fire', 'whirl', 'dash', 'mana']
const FIRST_ANIMATION = 1211401
const [SHIELD, BURST, HEAL] = [1211411, 1211412, 1211413]
/**
 * Numbers follow the order of the list, so coin is 1211401 and mana 1211406. A name that is not in
 * the list would get 1211400, which has no path.
 */
const animation = (name: string) => FIRST_ANIMATION + ANIMATIONS.indexOf(name)
export const tables: Tables = {
  configvalue: {
    10217: constant(POINTS_PER_METRE, POINTS_PER_METRE * METRES),
    10342: constant(5, 6, 5, 3),
    10343: constant(SHIELD, -3, 5, animation('dash'), -2, 4),
    10344: constant(BURST, HEAL, animation('mana')),
    10367: constant(40),
    10383: constant(1, 1.4),
  },
  alliraceshow: {
    10001: { icon: 'drop-5' },
    10002: { icon: 'flask-5' },
    20001: { icon: 'apple-0' },
    20002: { icon: 'cake-7' },
    [BOX]: { icon: 'chest-9' },
    [FINE_BOX]: { icon: 'chest-6' },
    [COIN]: { anime: animation('coin') },
    [DIAMOND]: { anime: animation('diamond') },
    50001: { icon: 'obstacle/hurdle' },
    50002: { icon: 'obstacle/boulder' },
    50003: { icon: 'obstacle/bomb' },
    50004: { anime: animation('fire') },
    50005: { anime: animation('whirl') },
  },
  animpath: {
    ...Object.fromEntries(
      ANIMATIONS.map((name) => [animation(name), { type: 1, path: `alliancerace/${name}` }]),
    ),
    [SHIELD]: { type: 1, path: 'battle/shield' },
    [BURST]: { type: 1, path: 'battle/hit-1' },
    [HEAL]: { type: 1, path: 'battle/heal' },
  },
}

/** Rows of obstacles that always leave a lane open; coins lead through it to something good. */
export function newTrack(): AllianceRun.GroundData[] {
  const [obstacles, pickups] = [dice.shuffled(OBSTACLES), dice.shuffled(PICKUPS)]
  // 670 / 20 rounds down to 33 rows, at 30 m to 670 m, so the last pickup lies at 673 m, before
  // the finish.
  return Array.from({ length: Math.floor((METRES - RUN_UP) / APART) }, (_, row) => {
    const dist = RUN_UP + row * APART
    const [open = 1, ...others] = dice.shuffled([1, 2, 3])
    // The first four rows bar one lane. Later ones bar two in about seven cases of ten, but never
    // the open one.
    const barred = others.slice(0, row > 3 && dice.chance(0.7) ? 2 : 1)
    // The second obstacle of a row comes from three places further on in the shuffled list. Coins
    // start 9 m before the row and the pickup lies 3 m behind it, so no two things share a lane
    // and distance.
    return [
      ...barred.map((index, nth) => ({ index, dist, type: obstacles[(row + 3 * nth) % obstacles.length]! })),
      ...[dist - 9, dist - 6, dist - 3, dist].map((at) => ({ index: open, dist: at, type: COIN })),
      { index: open, dist: dist + 3, type: pickups[row % pickups.length]! },
    ]
  }).flat()
}
