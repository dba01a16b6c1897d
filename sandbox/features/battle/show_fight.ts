import { traitOf } from '../elves/traits'
import type { Match } from './course'
import { FIRST_PET } from './pets'
import { awakeningSkill, giantSkill, levelSkill } from './skills'
import { elementOf, type Fighter } from './teams'

/** Its level skills by their places; 5 is the awakening skill, 6 the giant one. */
type Role = [species: number, speed: number, ...skills: number[]]

/** The stats are its own, so that the fight stays the same however creatures grow. */
function actor([species, speed, ...places]: Role, i: number): Fighter {
  const element = elementOf(species)
  const skill = (place: number) =>
    [awakeningSkill, giantSkill][place - 5]?.(element) ?? levelSkill(element, place)
  return {
    species,
    pos: i + 1,
    maxHp: 4200,
    sp: 80,
    attack: 1500,
    magic: 1500,
    defence: 1400,
    ward: 1400,
    speed,
    sex: 1 + (i % 2),
    skills: places.map(skill),
    traits: [traitOf(element, 0), 100 + element],
  }
}

const OWN: Role[] = [
  [1023, 90, 1, 4],
  [1013, 120, 1, 2, 3, 4, 5, 6],
  [1043, 100, 1, 2, 3, 4],
  [1062, 60, 2, 4],
  [1073, 80, 2, 4],
  [1091, 40, 1, 2],
]
const FOES: Role[] = [
  [1033, 70, 1, 2],
  [1083, 110, 2, 6],
  [1053, 95, 2, 4],
  [1101, 50, 1, 2],
  [1111, 85, 1, 4],
  [1012, 45, 1, 2, 5],
]

/** Played automatically, it holds every kind of step, entry and buff. */
export const showFight = (type: number): Match => ({
  type,
  team: { fighters: OWN.map(actor), formation: 1, pet: { id: FIRST_PET, hp: 2400 } },
  foes: { fighters: FOES.map(actor), formation: 2, pet: { id: FIRST_PET + 1, hp: 2400 } },
  weather: 3,
  seed: 1266,
})
