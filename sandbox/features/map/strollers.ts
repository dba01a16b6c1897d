import type { OtherPeople } from '../../../src/protocol'
import { city } from '../../art/world/city'
import { field } from '../../art/world/field'
import { hatch } from '../elves/roster'
import type { Cell } from './way'

/** A trainer whom no player leads: strolls through the city, or camps in the meadows. */
export interface Stroller {
  look: OtherPeople.MsgOtherPeopleSceneLookRsp
  lv: number
  sceneId: number
  cell: Cell
  /** Cells still to walk. */
  way: Cell[]
  /** Steps to stand still. */
  rest: number
  /** Gone through the gate for a while. */
  away: boolean
}

export const CITY = 20001
export const MEADOWS = 10001
const FIRST_ID = 900_001

/** Even places are women. A species of 0 walks alone; the last three camp in the meadows. */
const TRAINERS: [name: string, title: number, species: number][] = [
  ['Mirabel', 2, 1011],
  ['老陈', 0, 0],
  ['夏夏', 0, 1081],
  ['Tobin', 1, 1042],
  ['Odette', 3, 1032],
  ['Wynn', 0, 0],
  ['阿萤', 2, 1071],
  ['Barnaby', 0, 1051],
  ['Saffron', 0, 0],
  ['小北', 4, 1013],
  ['Linnea', 1, 1022],
  ['Casper', 0, 1061],
  ['Juniper', 3, 0],
  ['青团', 0, 1031],
  ['雨桐', 0, 1021],
  ['Marlow', 0, 1091],
  ['Poppy', 0, 0],
]
const CAMPERS = 3

export const strollers: Stroller[] = TRAINERS.map(([name, title, species], i) => {
  const camps = i >= TRAINERS.length - CAMPERS
  const places = camps ? field.places.wild : Object.values(city.places.folk)
  const [x, y] = places[i % places.length]!
  const sex = i % 2 ? 1 : 2
  const look = 1 + ((i + 1) % 12)
  return {
    look: {
      roleId: FIRST_ID + i,
      name,
      sex,
      title,
      head: look,
      wardrobe: look,
      follow: species ? [hatch(1, species, 20)] : [],
    },
    lv: 8 + ((i * 7) % 50),
    sceneId: camps ? MEADOWS : CITY,
    // Two cells in front of a place there is always room.
    cell: [x, camps ? y : y + 2],
    way: [],
    rest: 2 + i,
    away: false,
  }
})
