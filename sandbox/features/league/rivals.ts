/*
 * Builds the fixed cast of league rivals from a table of names and answers requests for their
 * profiles. Level, team, outfit and id are all worked out from the division and the place in the
 * table. That place is also the seat used by the brackets, so reordering names changes who meets
 * whom.
 */
import type { Contest } from '../../../src/protocol'
import { blank } from '../../blank'
import type { Handlers } from '../../game'
import { hatch } from '../elves/roster'
import { card } from '../elves/species'
import { strangerProfile } from '../friend/stranger_profile'
import { type Stroller, strollers } from '../map/strollers'

const FIRST_ID = 1_310_600

/** Trainers of other servers, by their division. Even places are women. */
// biome-ignore format: a table
const NAMES = [
  ['Pip', 'Alfie', '小满', 'Milo', 'Tansy', '豆丁', '하루', 'Otis', 'Bonnie', 'Teddy', 'Fern', '민준'],
  [
    'Hazel', 'Rufus', '晚晴', 'Jasper', 'Clover', '阿岳', 'Imogen', 'Felix', '서연', 'Hugo', 'Wren', '长风', 'Maeve', 'Dorian', 'Sable', '도윤',
    'Thea', 'Anselm', '白露', 'Corin', 'Briar', 'Emmett', 'Noor', '江舟', 'Elowen', 'Kit', '지아', 'Lorcan', 'Petra', 'Ravi', 'Yara', 'Silas',
  ],
  ['Isolde', 'Magnus', '惊鸿', 'Leander', 'Sigrid', '墨白', 'Ottilie', 'Caspian', '은하', 'Evander', 'Rowena', '태양', 'Astrid', 'Lucan', '听雪', 'Orson'],
]

const SPECIES = Object.keys(card).map(Number)
const STARS = 3

export const RIVALS: Stroller[][] = NAMES.map((names, division) =>
  names.map((name, at) => {
    // Spreads levels over 11 steps without chance: place 3 of division 0 gets 30 + 21 % 11 = 40.
    const lv = 30 + 10 * division + ((at * 7) % 11)
    // Teams have 4, 5 or 6 creatures by division, each 8 levels below their trainer.
    const team = Array.from({ length: 4 + division }, (_, place) =>
      hatch(place + 1, SPECIES[(at * 3 + place * 5) % SPECIES.length]!, lv - 8, {
        [STARS]: 2 + division + (at % 3),
      }),
    )
    const outfit = 1 + ((at + 1 + 4 * division) % 12)
    // Ids of divisions lie 100 apart, so they stay distinct while a division has at most 100
    // names.
    const look = {
      ...{ roleId: FIRST_ID + 100 * division + at, name, sex: at % 2 ? 1 : 2, title: (at + division) % 5 },
      ...{ head: outfit, wardrobe: outfit, follow: [] },
    }
    // The stroller comes first, so that the rival's own fields replace its fields of the same
    // name.
    return {
      ...strollers[at % strollers.length]!,
      look,
      lv,
      team,
      power: team.reduce((sum, { power }) => sum + power, 0),
    }
  }),
)

/**
 * Gives undefined for an id outside the cast, which is how replays recognise the player's seat.
 */
export const rivalWith = (roleId: number) => RIVALS.flat().find(({ look }) => look.roleId === roleId)

const serverOf = (roleId: number) => 2 + (roleId % 7)

export const entrantOf = ({ look, lv, vip, power }: Stroller, division: number): Contest.Entrant => ({
  ...{ roleId: look.roleId, roleName: look.name, headId: look.head, title: look.title, lv, vip, power },
  ...{ serverId: serverOf(look.roleId), trainerLv: division + 1, winCount: 0 },
})

export const messages: Handlers = {
  'OtherPeople.MsgOtherPeopleDataReq': {
    // Limits this handler to rivals, which is what the `!` in `answer` relies on.
    when: ({ roleId }) => !!rivalWith(roleId),
    answer(player, { roleId }) {
      player.send('OtherPeople.MsgOtherPeopleDataRsp', {
        ...blank('OtherPeople.MsgOtherPeopleDataRsp'),
        ...strangerProfile(rivalWith(roleId)!),
        servId: serverOf(roleId),
      })
    },
  },
}
