import { CELL } from '../../art/world/land'
import { nestIsles, nestPlaces } from '../../art/world/nest_isles'
import { DIAMONDS } from '../../rewards'
import { type Tables, words } from '../../tables'
import { type Prizes, prizes } from '../activity/prizes'
import { hatch } from '../elves/roster'
import { about, item } from '../item/items'
import { button, level, NOWHERE } from '../main/button'
import type { Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'

export const BUTTON = 1055
export const FEATHER = 1511101
export const REFRESH_DIAMONDS = 20
export const GRADES = [1, 2, 3]
/** Maps are shown at half the size of their pictures. */
const MAP_CELL = CELL / 2

interface Nest {
  name: [zh: string, en: string, kr: string]
  level: number
  /** Who lives there, by the class of the cell. */
  species: [plain: number[], elder: number, keeper: number]
  /** At the first grade. */
  hoard: Prizes
}

// biome-ignore format: a table
export const NESTS: Record<number, Nest> = {
  1: { name: ['青苔巢', 'Mossy Hollow', '이끼 둥지'], level: 16, species: [[1031, 1041, 1061], 1032, 1091], hoard: { coins: 8000, stardust: 10, tonic: 3 } },
  2: { name: ['潮汐巢', 'Tide Pool', '물결 둥지'], level: 26, species: [[1021, 1061, 1051], 1022, 1101], hoard: { coins: 9000, whetstone: 8, tonic: 3 } },
  3: { name: ['余烬巢', 'Ember Den', '불씨 둥지'], level: 36, species: [[1011, 1051, 1041], 1012, 1013], hoard: { coins: 10_000, core: 2, tonic: 4 } },
  4: { name: ['雷鸣巢', 'Thunder Roost', '천둥 둥지'], level: 44, species: [[1041, 1061, 1062], 1042, 1111], hoard: { coins: 12_000, mint: 3, largeTonic: 1 } },
  5: { name: ['晨曦巢', 'Dawn Bower', '새벽 둥지'], level: 52, species: [[1071, 1032, 1022], 1072, 1073], hoard: { coins: 14_000, lamp: 1, largeTonic: 2 } },
  6: { name: ['暮影巢', 'Gloam Lair', '노을 둥지'], level: 60, species: [[1081, 1052, 1012], 1082, 1083], hoard: { coins: 16_000, blueStandIn: 1, largeTonic: 2 } },
}

export const levelIn = (passId: number, grade: number) => NESTS[passId]!.level + 8 * (grade - 1)

/** Who fights for a cell of that class: its own creature first. */
export const packOf = (passId: number, cardId: number, classLv: number) => [
  cardId,
  ...NESTS[passId]!.species[0].slice(0, classLv),
]

/** That of the keeper's pack. */
export const powerOf = (passId: number, grade: number) =>
  packOf(passId, NESTS[passId]!.species[2], 3).reduce(
    (sum, species) => sum + hatch(1, species, levelIn(passId, grade)).power,
    0,
  )

/** A row of `reward`. */
export const hoardOf = (passId: number, grade: number) => 15_111_000 + 10 * passId + grade

const ids = Object.keys(NESTS).map(Number)

function rowOf(passId: number) {
  const [x, y] = nestPlaces.wild[passId - 1]!
  const power = String(Math.ceil((1.5 * powerOf(passId, 1)) / 1000) * 1000)
  return {
    name: words(...NESTS[passId]!.name),
    place: [x * MAP_CELL, (nestIsles.size - y) * MAP_CELL] satisfies [number, number],
    passreward: GRADES.map((grade) => hoardOf(passId, grade)),
    recommend: words(power, power, power),
  }
}

const times = (hoard: Prizes, factor: number): Prizes =>
  Object.fromEntries(Object.entries(hoard).map(([name, count]) => [name, count * factor]))

export const tables: Tables = {
  nest: Object.fromEntries(ids.map((id) => [id, rowOf(id)])),
  reward: Object.fromEntries(
    ids.flatMap((id) =>
      GRADES.map((grade) => [hoardOf(id, grade), { rewardDefs: prizes(times(NESTS[id]!.hoard, grade)) }]),
    ),
  ),
  configvalue: { 10233: { content: [FEATHER, 1, DIAMONDS, REFRESH_DIAMONDS].join('|') } },
  buttonsort: { [BUTTON]: button(NOWHERE, 0, 'egg-3', ['巢穴', 'Nests', '둥지'], level(27), 102) },
  item: {
    [FEATHER]: item(
      'PROP',
      3,
      'feather-4',
      ['唤风羽', 'Stirring feather', '바람 깃털'],
      about(
        '重新决定所有巢穴的难度。',
        'Rolls the difficulty of all nests anew.',
        '모든 둥지의 난이도를 새로 정합니다.',
      ),
    ),
  },
}

export const wares: Wares = shelf(1, 1_751_101, [[FEATHER, 1, DIAMONDS, 15, { daily: 3 }]])
