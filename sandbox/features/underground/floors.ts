import { undercityPlaces } from '../../art/world/undercity'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import type { Tables } from '../../tables'
import { type Team, wildTeam } from '../battle/teams'
import { giantOf } from '../elves/natives'
import { SCRAP } from '../gear/equipment_kinds'
import { stoneId } from '../gear/stone_kinds'
import { scene } from '../map/maps'

export const FLOORS = 30

/** Floors that follow each other have different scenes, or no new monster would come; any floor can lead to the first. */
const [FIRST_SCENE, ...SCENES] = [100101, 100102, 100103, 100104] as const
const MONSTERS = [1081, 1052, 1071, 1022, 1082, 1042, 1012, 1074, 1053, 1121].map(giantOf)
const ESCORTS = [1051, 1071, 1081, 1021, 1061, 1041, 1052, 1082]
/** Rows of `cardcharacter` that all foes of a floor may have. */
const TRAITS = [103, 105, 101, 104]

const isMilestone = (floor: number) => floor % 10 === 0

/** The last ten floors are for teams that have grown in every way. */
const levelOn = (floor: number) => 4 + 3 * floor + 12 * Math.max(0, floor - 20)

/** Every tenth floor does, and some between them. */
export const grantsDraw = (floor: number) => isMilestone(floor) || floor % 4 === 3

/** The monster first. */
export const speciesOn = (floor: number) => [
  MONSTERS[(floor - 1) % MONSTERS.length]!,
  ...ESCORTS.slice(floor % 3).slice(0, Math.min(5, 2 + Math.floor(floor / 6))),
]

export const traitsOn = (floor: number) =>
  Array.from({ length: 1 + Math.floor(floor / 12) }, (_, i) => TRAITS[(floor + i) % TRAITS.length]!)

export function foesOn(floor: number): Team {
  const team = wildTeam(speciesOn(floor), levelOn(floor), { boss: true })
  for (const { traits } of team.fighters) traits.push(...traitsOn(floor))
  return team
}

export const tables: Tables = {
  map: Object.fromEntries(
    [FIRST_SCENE, ...SCENES].map((id, i) => [
      id,
      {
        ...scene(1001, ['地下城', 'Undercity', '지하 도시'], `undercity-${i}`),
        ground: 'rock-4',
        icon: 'rock-4',
      },
    ]),
  ),
  dungeonpass: rows(FLOORS, (floor) => ({
    map: floor === 1 ? FIRST_SCENE : SCENES[floor % SCENES.length]!,
    born: undercityPlaces.folk.monster,
    door: undercityPlaces.gate,
    treasure: 20 + 2 * floor,
    maxtre: 200 + 25 * floor,
    reward: rewards(
      [COINS, 2000 * floor],
      [stoneId(1 + (floor % 4), Math.ceil(floor / 10)), 1],
      isMilestone(floor) ? [DIAMONDS, 10 * floor] : [SCRAP, 2 + floor],
    ),
    ...(isMilestone(floor) && { scale: 125 }),
  })),
}
