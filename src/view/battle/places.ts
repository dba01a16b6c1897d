import { BOSS, BOSS_SCALE, FOE, OWN, type UnitRecord } from '../../entity/monster/battle_scene'
import { isGrown } from '../../entity/monster/rules'
import { imageOfSpecies } from '../../mgrs/code_base/figures'

type Spot = [size: number, x: number, feet: number]

/**
 * How large each side's figures are by its number, and where their feet are in a window of the design's size, from left
 * to right.
 */
// biome-ignore format: a table
const SPOTS: Record<number, Spot[][]> = {
  [FOE]: [
    [[460, 486, 500]],
    [[400, 206, 500], [400, 520, 452]],
    [[330, 150, 420], [340, 380, 522], [330, 604, 420]],
    [[290, 148, 505], [290, 296, 400], [290, 454, 505], [290, 611, 400]],
    [[240, 132, 516], [240, 248, 376], [240, 373, 516], [240, 499, 376], [240, 625, 516]],
    [[215, 114, 516], [215, 214, 358], [215, 319, 516], [215, 425, 358], [215, 530, 516], [215, 636, 358]],
  ],
  [OWN]: [
    [[500, 226, 836]],
    [[440, 190, 836], [420, 486, 862]],
    [[340, 150, 790], [370, 356, 862], [340, 604, 790]],
    [[300, 148, 866], [300, 296, 760], [300, 454, 866], [300, 611, 760]],
    [[240, 134, 716], [240, 254, 874], [240, 373, 716], [240, 499, 874], [240, 625, 716]],
    [[225, 116, 874], [225, 214, 716], [225, 319, 874], [225, 425, 716], [225, 530, 874], [225, 636, 716]],
  ],
}

/** Neither side's figures are more than so much larger than the other's. */
const LARGER = 1.25

/** One's own that stands alone before several: larger, its bar would lie on the eyes of the left foe. */
const BEFORE_SEVERAL: Spot = [380, 226, 850]

/** A boss that stands alone, whoever stands opposite. */
const TOWERING: Spot = [640, 420, 450]

/** Among helpers a boss is at least so large. */
const BOSS_SIZE = 300

/** The middles of the pets: the other side's has room in the upper corner only beside a large team. */
export const PETS = { own: { x: 640, y: 840 }, foe: { x: 656, y: 456 }, besideMany: { x: 70, y: 264 } }
export const MANY = 5

/** The slots of a side from left to right; 1 to 3 are its front row. */
const SLOTS: Record<number, number[]> = { [OWN]: [4, 1, 5, 2, 6, 3], [FOE]: [1, 4, 2, 5, 3, 6] }

/** So far down the marks over a foe's head don't run into the bars at the top, and so high over its feet they are. */
const [UNDER_WEATHER, HEAD] = [190, 0.78]

/** How much bars and marks are enlarged at most; figures of this size stand so close that they aren't. */
const [MARKS, CLOSE] = [1.3, 220]

/** The side of a figure's picture. */
const PICTURE = 160
/** Who has grown fills the picture. */
const GROWN = 0.8

export interface Place {
  x: number
  feet: number
  /** How much the unit is enlarged. */
  nearness: number
  /** How much its bars and marks are. */
  marks: number
  towers: boolean
}

/** Where everybody stands, by uid: each side by its own number. */
export function placesOf(units: readonly UnitRecord[]): Map<number, Place> {
  const [own, foes] = [lineUp(units, OWN), lineUp(units, FOE)]
  const towers = foes.length === 1 && foes[0]!.robType === BOSS
  const ownSpots = own.length === 1 && foes.length > 1 ? [BEFORE_SEVERAL] : spotsFor(own, OWN)
  const foeSpots = towers ? [TOWERING] : spotsFor(foes, FOE)
  const placed = (side: UnitRecord[], spots: Spot[], others: Spot[]) =>
    side.map((unit, at): [number, Place] => {
      const [full, x, feet] = spots[at] ?? spots.at(-1)!
      const most = towers ? full : LARGER * Math.min(...others.map(([size]) => size))
      const size = Math.max(Math.min(full, most), unit.robType === BOSS ? BOSS_SIZE : 0)
      const isLow = towers || unit.realSide === OWN
      return [
        unit.uid,
        {
          x,
          feet: isLow ? feet : Math.max(feet, UNDER_WEATHER + HEAD * size),
          nearness: nearnessOf(unit, size),
          marks: Math.min(MARKS, size / CLOSE),
          towers: towers && unit.realSide === FOE,
        },
      ]
    })
  return new Map([...placed(own, ownSpots, foeSpots), ...placed(foes, foeSpots, ownSpots)])
}

function lineUp(units: readonly UnitRecord[], side: number): UnitRecord[] {
  const slots = SLOTS[side]!
  return units
    .filter(({ realSide }) => realSide === side)
    .sort((a, b) => slots.indexOf(a.pos) - slots.indexOf(b.pos))
}

const spotsFor = ({ length }: UnitRecord[], side: number) => SPOTS[side]![length - 1] ?? SPOTS[side]!.at(-1)!

/** How much a unit is enlarged whose picture has that size. */
function nearnessOf({ id, robType }: UnitRecord, size: number): number {
  const { scale = 100 } = imageOfSpecies(id) ?? {}
  return ((isGrown(id) ? GROWN : 1) * size) / PICTURE / (scale / 100) / (robType === BOSS ? BOSS_SCALE : 1)
}
