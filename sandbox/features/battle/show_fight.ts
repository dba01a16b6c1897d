import { traitOf } from '../elves/traits'
import { FIRST_PET } from '../pet/kinds'
import type { Match } from './course'
import { awakeningSkill, FREE_BLOW, giantSkill, levelSkill } from './skills'
import type { Cue, Fighter } from './teams'

const [FIRE, WATER, LEAF, SPARK, STONE, WIND, LIGHT, NIGHT] = [1, 2, 3, 4, 5, 6, 7, 8]
const strike = (element: number) => levelSkill(element, 1)
const bolt = (element: number) => levelSkill(element, 2)
const volley = (element: number) => levelSkill(element, 3)
const support = (element: number) => levelSkill(element, 4)

const HP = 5000
/** The first blow takes it below half, where its trait wakes. */
const HURT = 0.55 * HP

/** `element` gives it its traits and plain skills. */
type Role = [species: number, element: number, speed: number, hp: number, ...cues: Cue[]]

/** The stats are its own, so that the fight stays the same however creatures grow. */
function actor([species, element, speed, hp, ...cues]: Role, i: number): Fighter {
  const skills = [strike(element), bolt(element), ...cues.map(([skill]) => skill)]
  return {
    species,
    pos: i + 1,
    maxHp: HP,
    hp,
    sp: 90,
    attack: 1500,
    magic: 1500,
    defence: 1400,
    ward: 1400,
    speed,
    sex: 1 + (i % 2),
    skills: [...new Set(skills)].filter((id) => id !== FREE_BLOW),
    traits: [traitOf(element, 0), 100 + element],
    cues,
  }
}

// Each line ends with what its two turns and its traits are there to show.

// biome-ignore format: a table
const OWN: Role[] = [
  [1023, WATER, 90, HP, [strike(WATER), 6, 'extra'], [support(WATER), 5]], // combo, cure; reflects
  [1013, FIRE, 120, HP, [support(FIRE), 2], [giantSkill(FIRE), 2, 'extra']], // weather, giant with prowess; rage
  [1043, SPARK, 100, HURT, [volley(SPARK), 1], [bolt(SPARK), 5]], // chain, stolen SP; longer buffs
  [1062, WIND, 60, HURT, [support(WIND), 4], [bolt(WIND), 1, 'extra']], // extra turn, extra blow; grows and learns
  [1073, LIGHT, 80, HURT, [bolt(LIGHT), 5, 'petJoins'], [strike(LIGHT), 3, 'extra']], // element hit, warded buff; heals
  [1091, LEAF, 40, HP, [strike(STONE), 3], [FREE_BLOW, 3, 'petGuards']], // blocked blow and failed buff, a pet's hit
]
// biome-ignore format: a table
const FOES: Role[] = [
  [1033, LEAF, 70, HP, [bolt(LEAF), 5, 'extra'], [strike(LEAF), 1, 'critical']], // sleep, leech; thorns
  [1083, NIGHT, 110, HURT, [giantSkill(NIGHT), 2], [bolt(NIGHT), 6, 'extra']], // giant, curse; changes its element
  [1053, STONE, 95, HP, [support(STONE), 6], [bolt(STONE), 1]], // taunt and shield, bounce; wards
  [1101, FIRE, 50, 1, [FREE_BLOW, 2, 'miss']], // blasts when the giant fells it
  [1042, SPARK, 85, HP, [strike(SPARK), 1, 'extra'], [support(SPARK), 6]], // numbness, more uses
  [1012, FIRE, 45, HP, [awakeningSkill(FIRE), 2, 'extra'], [bolt(FIRE), 2]], // awakening with its crit, splash
]

/** Left to themselves, the twelve show every kind of step, entry and buff in their first two turns. */
export const showFight = (type: number): Match => ({
  type,
  team: { fighters: OWN.map(actor), formation: 1, pet: { id: FIRST_PET, hp: 2400 } },
  foes: { fighters: FOES.map(actor), formation: 2, pet: { id: FIRST_PET + 1, hp: 2400 } },
  weather: 3,
  seed: 1,
})
