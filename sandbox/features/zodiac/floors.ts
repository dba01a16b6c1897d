import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { beings, native } from '../elves/natives'
import { LINEAGES } from '../elves/species'

export const STAR_COINS = 13
export const LEAST_LEVEL = 20
const [FIRST_PRIZE, FIRST_FIND] = [1_311_801, 1_312_101]

/** Who leads those that hold the floors, from the lowest. */
const GUARDIANS = [
  ...(['aries', 'taurus', 'gemini', 'cancer', 'leo', 'virgo'] as const),
  ...(['libra', 'scorpio', 'sagittarius', 'capricorn', 'aquarius', 'pisces'] as const),
].map(native)

export const FLOORS = GUARDIANS.map((_, at) => at + 1)
export const prizeOf = (floor: number) => FIRST_PRIZE + floor - 1

/** Those who hold a floor against a trainer of this power; the higher, the more and the stronger. */
export function holdersOf(floor: number, might: number) {
  const others = Array.from(
    { length: 2 + Math.ceil(floor / 4) },
    (_, at) => LINEAGES[(floor + 5 * at) % LINEAGES.length]!.slice(0, 2).at(-1)!,
  )
  return {
    species: [GUARDIANS[floor - 1]!, ...others],
    level: LEAST_LEVEL + 3 * floor,
    power: Math.ceil(might * (0.3 + 0.03 * floor)),
    form: 1 + (floor % 7),
  }
}

/** By the kind of box: the price of each opening, the VIP level, and what it may hold. */
const BOXES = [
  { prices: [0], vip: 0, finds: [rewards([COINS, 5000]), rewards([STAR_COINS, 15]), rewards([6022, 5])] },
  {
    prices: [20, 40],
    vip: 1,
    finds: [
      rewards([STAR_COINS, 40], [6034, 10]),
      rewards([STAR_COINS, 40], [6038, 5]),
      rewards([STAR_COINS, 80]),
    ],
  },
]

export const BOX_KINDS = BOXES.map((_, at) => at + 1)
/** Rows of `reward`. */
export const findsOf = (kind: number) =>
  BOXES[kind - 1]!.finds.map((_, at) => FIRST_FIND + 10 * (kind - 1) + at)

export const tables: Tables = {
  zodiac: rows(GUARDIANS.length, (floor) => ({
    name: beings[GUARDIANS[floor - 1]!]!.name,
    reward: [prizeOf(floor)],
  })),
  zodiacbox: rows(BOXES.length, (kind) => {
    const { prices, vip } = BOXES[kind - 1]!
    return {
      num: prices.length,
      vip,
      consume: prices.map((price) => (price ? rewards([DIAMONDS, price]) : [])),
    }
  }),
  reward: Object.fromEntries([
    ...FLOORS.map((floor) => {
      const prize = rewards([STAR_COINS, 10 + 5 * floor], [COINS, 2000 * floor])
      return [
        prizeOf(floor),
        { rewardDefs: floor % 3 ? prize : [...prize, ...rewards([DIAMONDS, 5 * floor])] },
      ]
    }),
    ...BOX_KINDS.flatMap((kind) =>
      findsOf(kind).map((id, at) => [id, { rewardDefs: BOXES[kind - 1]!.finds[at] }]),
    ),
  ]),
  configvalue: { 10320: { content: JSON.stringify([[1, LEAST_LEVEL]]) } },
}
