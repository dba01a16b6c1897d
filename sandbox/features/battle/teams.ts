import type { BaseType } from '../../../src/protocol'
import { petLevel } from '../../../src/rules/pet'
import type { Player } from '../../player'
import { SkillType } from '../elves/creature'
import { beings } from '../elves/natives'
import { hatch } from '../elves/roster'
import { teamsOf } from '../formation/teams'
import { hpAt } from '../pet/levels'
import { roleOf } from '../role/role'
import { awakeningSkill, giantSkill, SKILLS } from './skills'

/** A creature as it goes into a battle. */
export interface Fighter {
  species: number
  /** Its place: 1 to 3 in front, 4 to 6 behind. */
  pos: number
  /** The player's creature that it is. */
  uid?: number
  maxHp: number
  /** What it has left; all unless set. With 0 it stays out. */
  hp?: number
  /** What it begins with, when that is more than usual. */
  sp?: number
  attack: number
  magic: number
  defence: number
  ward: number
  speed: number
  sex: number
  /** Rows of `skill`; the free blow comes by itself. */
  skills: number[]
  /** Rows of `cardcharacter`. */
  traits: number[]
  boss?: boolean
  /** Its first turns, unless the player chooses. */
  cues?: Cue[]
}

/** What chance decides in a turn. */
export type Luck = 'miss' | 'critical' | 'extra' | 'trait' | 'petGuards' | 'petJoins'

/** A rehearsed turn: a row of `skill`, the place of its target, and the only luck that comes true in it. */
export type Cue = [skill: number, at: number, luck?: Luck]

export interface Team {
  /** Up to six. */
  fighters: Fighter[]
  /** A row of `emconter`. */
  formation: number
  /** A row of `pet`, and its HP. */
  pet?: { id: number; hp: number }
}

export const elementOf = (species: number) => beings[species]!.attribute?.[0] ?? 1

const Growth = { level: 1, stars: 3, awakening: 4, giant: 7 } as const

/** A creature with its stats as they stand. It uses the skills it has equipped, or else all it has learned. */
function fighterOf(creature: BaseType.CardInfo, pos: number): Fighter {
  const { skill = [], character = [] } = beings[creature.id]!
  const grown = (type: number) => creature.cultureAttr.find((entry) => entry.type === type)?.value ?? 0
  const stat = (type: number) => creature.attrList.find((entry) => entry.type === type)?.value ?? 1
  const equipped = creature.skill.flatMap(({ skillId }) => skillId)
  const known = skill
    .filter(([, kind = 0, from = 0]) => grown(kind) >= from)
    .filter(([id = 0, , , byItself]) => byItself === 1 || equipped.length === 0 || equipped.includes(id))
    .map(([id = 0]) => id)
  const fromBook = creature.skill.find(({ type }) => type === SkillType.book)?.skillId
  const giantSkills = fromBook?.length ? fromBook : [giantSkill(elementOf(creature.id))]
  return {
    species: creature.id,
    pos,
    uid: creature.uid,
    maxHp: stat(1),
    attack: stat(2),
    magic: stat(3),
    defence: stat(4),
    ward: stat(5),
    speed: stat(6),
    sex: creature.sex,
    skills: [...known.filter((id) => id in SKILLS), ...(grown(Growth.giant) ? giantSkills : [])],
    traits: [
      ...[character[grown(Growth.stars)] ?? []].flat().slice(0, 1),
      ...known.filter((id) => !(id in SKILLS)),
    ],
  }
}

/** A team of the protocol, each creature in its place of the formation. */
export function teamFrom({ info, form, pet }: BaseType.CardGroupData): Team {
  const fighters = info.map((creature, i) => fighterOf(creature, form?.stand.indexOf(creature.uid) ?? i))
  for (const [i, fighter] of fighters.entries()) fighter.pos = fighter.pos < 0 ? i + 1 : fighter.pos + 1
  return {
    fighters,
    formation: form?.formId ?? 1,
    ...(pet && { pet: { id: pet.id, hp: hpAt(petLevel(pet)) } }),
  }
}

/** A battle team of the player, 1 to 3; the default one unless told. */
export const teamOf = (player: Player, index = roleOf(player).defaultteam): Team =>
  teamFrom(teamsOf(player)[index - 1] ?? teamsOf(player)[0]!)

/** A small team stands in the middle. */
const PLACES = [2, 1, 3, 5, 4, 6]

/** Creatures of these species at one level. With `boss` the first is one: it has twice the HP, and is awakened. */
export function wildTeam(
  species: readonly number[],
  level: number,
  { boss = false, formation = 1 } = {},
): Team {
  const fighters = species.slice(0, PLACES.length).map((id, i) => {
    const { uid, ...fighter } = fighterOf(hatch(i + 1, id, level), PLACES[i]!)
    if (!boss || i > 0) return fighter
    const skills = [...fighter.skills, awakeningSkill(elementOf(id))]
    return { ...fighter, boss, skills, sp: 50, maxHp: fighter.maxHp * 2 }
  })
  return { fighters, formation }
}
