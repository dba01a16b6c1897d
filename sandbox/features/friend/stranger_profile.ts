import type { BaseType } from '../../../src/protocol'
import { tables } from '../../tables'
import { treasure, trinket } from '../carry/kinds'
import { hatch } from '../elves/creature'
import { card } from '../elves/species'
import { firstLines } from '../equip/pieces'
import { equipmentId } from '../gear/equipment_kinds'
import { lastLogoutOf, type Stroller } from '../map/strollers'
import { newPet } from '../pet/pets'
import type { Profile } from './profiles'

const PIECES = [1, 2, 3, 4, 5, 6]
/** The levels from which a trainer has a second and a third team, pets, and a book for the leader. */
const FROM = { teams: [20, 40], pets: 20, book: 40 }
const GEAR_STARS = 1
const BOOK_LEVEL = 2

const some = <Each>(length: number, make: (at: number) => Each) =>
  Array.from({ length: Math.max(0, Math.floor(length)) }, (_, at) => make(at))

const thing = (id: number, more?: Partial<BaseType.BagData>): BaseType.BagData => ({
  ...{ id, count: 1, enter: true, equipdata: [], cultureAttr: [] },
  ...more,
})

/** The best set that a trainer of that level can wear; beginners lack some pieces. */
const gearOf = (lv: number) =>
  PIECES.slice(0, 3 + lv / 8)
    .map((piece) => 8100 + 100 * Math.floor((lv - 1) / 20) + piece)
    .map((id) => thing(id, { equipdata: firstLines(id) }))

/** The first team is the one that is known everywhere; the others are smaller and younger. */
function teamsOf({ team, lv }: Stroller): BaseType.CardInfo[][] {
  const species = Object.keys(card).map(Number)
  const reserves = FROM.teams
    .filter((level) => lv >= level)
    .map((_, nth) =>
      some(3 - nth, (at) => {
        const uid = 10 * (nth + 1) + at
        return hatch(uid, species[(lv + 7 * uid) % species.length]!, Math.ceil(lv / 3))
      }),
    )
  return [team, ...reserves].map((members) => members.map((member) => ({ ...member, enter: true })))
}

/** Hands a creature of the first team what it carries; the leader has the most. */
function load(creature: BaseType.CardInfo, place: number, lv: number): BaseType.BagData[] {
  const owner = creature.uid
  const quality = Math.min(5, 2 + Math.floor(lv / 16))
  const ordinary = some(Math.min(9, lv / 7 - place), (at) =>
    thing(trinket(quality, 1 + (at % 6)), { uid: 100 * owner + at, owner }),
  )
  const golden = some(ordinary.length / 3, (at) => thing(treasure(at), { uid: 100 * owner + 10 + at, owner }))
  creature.carryitem = ordinary.map(({ uid }) => uid!)
  creature.supercarry = golden.map(({ uid }) => uid!)
  return [...ordinary, ...golden]
}

function bookFor({ uid }: BaseType.CardInfo, lv: number): BaseType.BagData[] {
  const rows = Object.values(tables.cardgiantbook)
  const row = rows[lv % rows.length]
  if (!row || lv < FROM.book) return []
  return [
    thing(row.itemid, { owner: uid, cultureAttr: [{ type: BOOK_LEVEL, value: row.lv, exp: row.skill[0]! }] }),
  ]
}

function petFor(team: number, lv: number): BaseType.BagData {
  const kinds = Object.keys(tables.pet).map(Number)
  const grown = { level: Math.ceil(lv / 5 / team), aptitude: 1 + ((lv + team) % 4), halos: 4 - team }
  return { ...newPet(kinds[(lv + team) % kinds.length]!, grown), team: { index: [team], pos: [] } }
}

/** What a trainer whom no player leads has to show; it goes by the level. */
export function strangerProfile(stroller: Stroller): Profile {
  const { look, lv, vip, power } = stroller
  const teams = teamsOf(stroller)
  const first = teams[0]!
  return {
    ...look,
    ...{ lv, vip, power, lastlogout: lastLogoutOf(stroller) },
    equip: gearOf(lv),
    equiplv: PIECES.map((piece) => Math.max(0, lv - 3 * piece)),
    carryList: first.flatMap((creature, place) => load(creature, place, lv)),
    group: teams.map((info, at) => ({ index: at + 1, info, formInfo: [] })),
    cardequip: first.slice(0, lv / 10).map(({ uid }, place) => {
      const id = equipmentId(1 + (place % 3), Math.min(5, 1 + Math.floor(lv / 14)))
      const stars = { type: GEAR_STARS, value: Math.floor(lv / 18) }
      return { uid, list: [thing(id, { owner: uid, cultureAttr: [stars] })] }
    }),
    hugeSkillBook: bookFor(first[0]!, lv),
    petList: lv < FROM.pets ? [] : teams.map((_, at) => petFor(at + 1, lv)),
  }
}
