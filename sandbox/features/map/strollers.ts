import type { BaseType, OtherPeople } from '../../../src/protocol'
import { city } from '../../art/world/city'
import { field } from '../../art/world/field'
import { HOUR, now } from '../../clock'
import { hatch } from '../elves/roster'
import { card } from '../elves/species'
import type { Cell } from './way'

/** A trainer whom no player leads: strolls through the city, or camps in the meadows. */
export interface Stroller {
  look: OtherPeople.MsgOtherPeopleSceneLookRsp
  lv: number
  vip: number
  /** The first battle team, led by the follower; `power` is its sum. */
  team: BaseType.CardInfo[]
  power: number
  /** Since the last logout; 0 for one who is online. */
  hoursAway: number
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
const HOURS_AWAY = [0, 0, 0, 2, 0, 30, 5 * 24, 0, 20 * 24]
const STARS = 3

/** The further a trainer has come, the more creatures they have, and the more stars those have. */
function teamOf(i: number, lv: number, follower: number): BaseType.CardInfo[] {
  const all = Object.keys(card).map(Number)
  return Array.from({ length: Math.min(6, 2 + Math.floor(lv / 12)) }, (_, at) => {
    const species = (at === 0 && follower) || all[(i * 3 + at * 5) % all.length]!
    return hatch(at + 1, species, Math.ceil(lv / 2), { [STARS]: Math.max(0, Math.floor(lv / 8) - at) })
  })
}

export const lastLogoutOf = ({ hoursAway }: Stroller) => hoursAway && now() - hoursAway * HOUR

export const strollers: Stroller[] = TRAINERS.map(([name, title, species], i) => {
  const camps = i >= TRAINERS.length - CAMPERS
  const places = camps ? field.places.wild : Object.values(city.places.folk)
  const [x, y] = places[i % places.length]!
  const sex = i % 2 ? 1 : 2
  const look = 1 + ((i + 1) % 12)
  const lv = 8 + ((i * 7) % 50)
  const team = teamOf(i, lv, species)
  return {
    look: {
      roleId: FIRST_ID + i,
      name,
      sex,
      title,
      head: look,
      wardrobe: look,
      follow: species ? team.slice(0, 1) : [],
    },
    lv,
    vip: i % 6,
    team,
    power: team.reduce((sum, { power }) => sum + power, 0),
    hoursAway: HOURS_AWAY[i % HOURS_AWAY.length]!,
    sceneId: camps ? MEADOWS : CITY,
    // Two cells in front of a place there is always room.
    cell: [x, camps ? y : y + 2],
    way: [],
    rest: 2 + i,
    away: false,
  }
})
