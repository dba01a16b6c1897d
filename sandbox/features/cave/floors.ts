import { GROTTO_SIZE, grottoPlaces } from '../../art/world/grotto'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import type { Rows, Tables } from '../../tables'
import { type Team, wildTeam } from '../battle/teams'
import { giantOf } from '../elves/natives'
import { scene } from '../map/maps'

export const FLOORS = 20
export const REROLL_PRICE = rewards([DIAMONDS, 20])

/** Floors that follow each other have different scenes, or no new guardian would come. */
const SCENES = [70001, 70002, 70003]
const GUARDIANS = [1051, 1081, 1052, 1042, 1072, 1111, 1082, 1053, 1101, 1083].map(giantOf)
const ESCORTS = [1051, 1081, 1061, 1021, 1071, 1041]

/** Rows of `reward` by floor and by place, and of `consume`. */
const [WIN, BOX, PLACE] = [1_410_500, 1_410_530, 1_410_560]
const REROLL = 1_410_501
/** Diamonds for the first ten to clear a floor, and for all after them. */
const PRIZES = [200, 150, 120, 100, 80, 60, 50, 40, 30, 20, 10]

const guardianOf = (floor: number) => GUARDIANS[(floor - 1) % GUARDIANS.length]!
const levelOf = (floor: number) => 6 + 3 * floor
const escortsOf = (floor: number) => ESCORTS.slice(floor % 3).slice(0, 1 + Math.floor(floor / 6))

export const foesOn = (floor: number): Team =>
  wildTeam([guardianOf(floor), ...escortsOf(floor)], levelOf(floor), { boss: true })

export const prizeFor = (place: number) => PLACE + Math.min(place, PRIZES.length)

const pixels = ([x, y]: readonly [number, number]) => [x * 16, (GROTTO_SIZE - y) * 16] as const

const rewardRows = (first: number, count: number, gives: (n: number) => Rows['reward']['rewardDefs']) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [first + i + 1, { rewardDefs: gives(i + 1) }]))

export const tables: Tables = {
  map: Object.fromEntries(
    SCENES.map((id, i) => [
      id,
      {
        ...scene(701, ['回声洞窟', 'Echo Cave', '메아리 동굴'], `grotto-${i}`),
        ground: 'rock-3',
        icon: 'rock-3',
      },
    ]),
  ),
  spelunk: rows(FLOORS, (floor) => ({
    map: SCENES[floor % SCENES.length]!,
    monsterborn: pixels(grottoPlaces.folk.guardian),
    door: pixels(grottoPlaces.gate),
    bossid: guardianOf(floor),
    reward: [WIN + floor],
    ...((floor % 3 === 0 || floor === FLOORS) && { orderreward: BOX + floor }),
    cost: [REROLL],
    recommend: 150 * levelOf(floor) * (escortsOf(floor).length + 2),
  })),
  spelunkreward: rows(FLOORS, () => ({
    rank: PRIZES.map((_, i): [number, number] => [i + 1, i + 1 < PRIZES.length ? i + 1 : -1]),
    reward: PRIZES.map((_, i) => [prizeFor(i + 1)]),
  })),
  reward: {
    ...rewardRows(WIN, FLOORS, (floor) =>
      rewards([COINS, 3000 * floor], [6034, 4 + floor], [6022, 2 + floor]),
    ),
    ...rewardRows(BOX, FLOORS, (floor) => rewards([DIAMONDS, 10 * floor], [6036, Math.ceil(floor / 3)])),
    ...rewardRows(PLACE, PRIZES.length, (place) => rewards([DIAMONDS, PRIZES[place - 1]!])),
  },
  consume: { [REROLL]: { consumeDefs: REROLL_PRICE } },
  configvalue: { 10306: { content: String(FLOORS) } },
}
