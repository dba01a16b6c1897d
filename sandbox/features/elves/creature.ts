import type { BaseType } from '../../../src/protocol'
import { Growth, growthOf } from '../../../src/rules/growth'
import { beings } from './natives'
import { NATURE_COUNT } from './natures'
import { workOutStats } from './stats'

export type Creature = BaseType.CardInfo

export const ATTRIBUTES = [1, 2, 3, 4, 5, 6]
/** So many skills of each type can be equipped. */
export const SKILL_SLOTS = 4
export const SkillType = { level: 1, awakening: 2, book: 3 } as const

/** A creature's growth of one type, to be changed in place. */
export const track = (creature: Creature, type: number) =>
  creature.cultureAttr.find((entry) => entry.type === type) as BaseType.TypeData & {
    value: number
    exp: number
  }

/** The ids that a creature has equipped of one type, to be changed in place. */
export const equipped = (creature: Creature, type: number) =>
  creature.skill.find((entry) => entry.type === type)!.skillId

/** The skills and traits that it has unlocked; a `fixed` one is always equipped. */
export const learned = (creature: Creature) =>
  (beings[creature.id]!.skill ?? [])
    .filter(([, kind = 0, from = 0]) => growthOf(creature, kind).value >= from)
    .map(([id = 0, kind, , flag]) => ({
      id,
      type: kind === Growth.LEVEL ? SkillType.level : SkillType.awakening,
      fixed: flag === 1,
    }))

/** Takes off what it no longer knows, and puts what is new since `before` into free slots. */
export function relearn(creature: Creature, before: readonly { id: number }[] = []) {
  const now = learned(creature)
  for (const entry of creature.skill) {
    if (entry.type === SkillType.book) continue
    const known = now.filter(({ type }) => type === entry.type).map(({ id }) => id)
    const kept = entry.skillId.filter((id) => known.includes(id))
    const fresh = known.filter((id) => !kept.includes(id) && !before.some((old) => old.id === id))
    entry.skillId = [...kept, ...fresh].slice(0, SKILL_SLOTS)
  }
  const [first] = now
  if (first && equipped(creature, first.type).length === 0) equipped(creature, first.type).push(first.id)
}

/** Growth values by type, such as `{ [Growth.STAR]: 3 }`; a pair is value and exp. */
export type Grown = Record<number, number | [value: number, exp: number]>

/** A creature of the species at a level, as it comes to its trainer. */
export function hatch(uid: number, species: number, level: number, grown: Grown = {}): Creature {
  const values: Grown = { [Growth.LEVEL]: level, [Growth.INTIMACY]: 1, ...grown }
  const creature: Creature = {
    uid,
    id: species,
    count: 1,
    cultureAttr: Object.values(Growth).map((type) => {
      const [value = 0, exp = 0] = [values[type] ?? 0].flat()
      return { type, value, exp }
    }),
    selfAttr: ATTRIBUTES.map((type) => ({ type, value: 4 + ((uid * 5 + type * 7) % 12) })),
    effortAttr: ATTRIBUTES.map((type) => ({ type, value: 0 })),
    attrList: [],
    power: 0,
    clCount: 0,
    character: 1 + (uid % NATURE_COUNT),
    sex: 1 + (uid % 2),
    skill: Object.values(SkillType).map((type) => ({ type, skillId: [] })),
    carryitem: [],
    supercarry: [],
    multiteam: [],
  }
  relearn(creature)
  workOutStats(creature)
  return creature
}
