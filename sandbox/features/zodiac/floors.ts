import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { LINEAGES } from '../elves/species'

export const STAR_COINS = 13
export const LEAST_LEVEL = 20
const [FIRST_PRIZE, FIRST_FIND] = [1_311_801, 1_312_101]

/** The sign, and the species that leads those who hold it. */
const SIGNS: [zh: string, en: string, kr: string, leader: number][] = [
  ['白羊宫', 'Aries', '백양궁', 1012],
  ['金牛宫', 'Taurus', '금우궁', 1053],
  ['双子宫', 'Gemini', '쌍자궁', 1043],
  ['巨蟹宫', 'Cancer', '거해궁', 1101],
  ['狮子宫', 'Leo', '사자궁', 1013],
  ['处女宫', 'Virgo', '처녀궁', 1033],
  ['天秤宫', 'Libra', '천칭궁', 1073],
  ['天蝎宫', 'Scorpio', '천갈궁', 1111],
  ['射手宫', 'Sagittarius', '인마궁', 1063],
  ['摩羯宫', 'Capricorn', '마갈궁', 1091],
  ['水瓶宫', 'Aquarius', '보병궁', 1121],
  ['双鱼宫', 'Pisces', '쌍어궁', 1023],
]

export const FLOORS = SIGNS.map((_, at) => at + 1)
export const prizeOf = (floor: number) => FIRST_PRIZE + floor - 1

/** Those who hold a floor against a trainer of this power; the higher, the more and the stronger. */
export function holdersOf(floor: number, might: number) {
  const others = Array.from(
    { length: 2 + Math.ceil(floor / 4) },
    (_, at) => LINEAGES[(floor + 5 * at) % LINEAGES.length]!.slice(0, 2).at(-1)!,
  )
  return {
    species: [SIGNS[floor - 1]![3], ...others],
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
  zodiac: rows(SIGNS.length, (floor) => {
    const [zh, en, kr] = SIGNS[floor - 1]!
    return { name: words(zh, en, kr), reward: [prizeOf(floor)] }
  }),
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
