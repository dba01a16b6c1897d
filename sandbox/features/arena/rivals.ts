import type { ZuvoArena } from '../../../src/protocol'
import { ROBOT_NAMES, robotLook } from '../common/robots'
import { LINEAGES } from '../elves/species'
import { strangerLook } from '../wardrobe/outfits'

export const ARENA_BATTLE = 16
export const ARENA_POINTS = 10

/** Somebody who fights in the arena, with all that any of its lists tells. */
export type Rival = ZuvoArena.MasterData & { head: number; level: number; species: number[] }

const MIGHTIEST = 120_000
const FIRST_ID = 1_320_000

/** They are met nowhere else, since others have the power of their own teams. Even places are women. */
// biome-ignore format: a table
const NAMES = [
  'Agnes', 'Abel', 'Beryl', 'Basil', 'Celia', 'Cyrus', 'Della', 'Desmond', 'Edith', 'Ewan', 'Flora', 'Fergus', 'Gerda', 'Gilbert', 'Hilda', 'Hector',
  'Isla', 'Ivor', 'Jessamy', 'Jonah', 'Kerstin', 'Kasper', 'Lucinda', 'Lionel', 'Marigold', 'Mungo', 'Nerys', 'Nestor', 'Ophelia', 'Osric', 'Phoebe',
  'Piers', 'Rosalind', 'Rafe', 'Selina', 'Simeon', 'Tamsin', 'Tristan', 'Una', 'Urban',
]
const INITIALS = 'ABCDEFGHJKLMNOPRSTVW'

/** Of a team of six. */
const powerAt = (rank: number) => Math.round(MIGHTIEST / (1 + rank / 40))

/** Who holds a rank of the ladder is the same for everybody and everywhere; a robot may stand in. */
export function rivalAt(rank: number, robotic: boolean): Rival {
  const row = 1 + (rank % ROBOT_NAMES)
  const person = { sex: rank % 2 ? 1 : 2, outfit: strangerLook(rank) }
  const { sex, outfit } = robotic ? robotLook(row) : person
  const initial = INITIALS[Math.floor(rank / NAMES.length) % INITIALS.length]
  return {
    // The client reads it the other way round.
    isRobot: !robotic,
    roleId: robotic ? row : FIRST_ID + rank,
    name: robotic ? '' : `${NAMES[rank % NAMES.length]} ${initial}.`,
    title: robotic ? 0 : rank % 5,
    sex,
    head: outfit,
    wardrobe: outfit,
    power: powerAt(rank),
    species: [0, 1, 2, 3, 4, 5].map((at) => LINEAGES[(rank + 5 * at) % LINEAGES.length]!.at(-1)!),
    level: 24 + ((7 * rank) % 25),
  }
}
