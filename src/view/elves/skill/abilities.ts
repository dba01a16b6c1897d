import { globals } from '../../../global'
import { Growth } from '../../../mgrs/code_base/creatures'
import type { BaseType } from '../../../protocol'
import { Config } from '../../../tables'
import type { SpeciesRow } from '../../../tables/rows/card'
import { warnOnce } from '../../../tables/warn_once'

/** A row of `skill`, or with `trait` one of `cardcharacter`. */
export interface Ability {
  id: number
  trait?: boolean
}

export function rowOf({ id, trait }: Ability) {
  const row = trait ? Config('cardcharacter')?.[id] : Config('skill')?.[id]
  if (!row) warnOnce(trait ? 'There is no trait' : 'There is no skill', id)
  return row
}

export const skillOf = (ability: Ability | undefined) =>
  ability && !ability.trait ? Config('skill')?.[ability.id] : undefined

export const getSkillPath = (icon: string | number) => `${globals.ResNetPath}skill/skillicon/${icon}`

/** What a species learns is listed under three headings; the fourth is for its book. */
export const Heading = { level: 0, awakening: 1, trait: 2, giant: 3 } as const
/** The names of the headings follow each other. */
export const FIRST_HEADING = 1001251

/** An entry of a species' `skill`. */
export interface Lesson extends Ability {
  /** The growth that unlocks it, and at which value. */
  growth: number
  from: number
  /** A trait that works without being equipped. */
  byItself: boolean
}

export function lessonsOf(card: SpeciesRow | undefined, heading: number): Lesson[] {
  return (card?.skill ?? []).flatMap(([id = 0, growth = 0, from = 0, flag]) => {
    const trait = growth === Growth.AWAKENING && flag !== undefined
    const own = {
      [Growth.LEVEL]: Heading.level,
      [Growth.AWAKENING]: trait ? Heading.trait : Heading.awakening,
    }
    return own[growth as keyof typeof own] === heading
      ? { id, trait, growth, from, byItself: flag === 1 }
      : []
  })
}

/** The type of a creature's `skill` entry that lists it once it is equipped. */
export const equipType = ({ growth }: Lesson) => (growth === Growth.LEVEL ? 1 : 2)

export const equippedOf = ({ skill }: BaseType.CardInfo, type: number) =>
  skill.flatMap((entry) => (entry.type === type ? entry.skillId : []))

/** The id of the text that says when it is unlocked. */
export const unlockText = ({ growth }: Lesson) => (growth === Growth.LEVEL ? 1001933 : 1001934)

/** The id of the text that stands before the name of a heading without entries. */
export const NOTHING_UNDER = 1001275
/** Ends a list that leaves room. */
export const NO_MORE = ['没有更多了', 'That’s all of them', '여기까지예요'] as const

/** The row of `cardcharacter` that a species has at so many stars; -1 for the most. */
export const traitAt = (card: SpeciesRow | undefined, stars: number) =>
  Config('cardcharacter')?.[[card?.character?.at(stars) ?? 0].flat()[0] ?? 0]
