import { BattleTag } from '../../protocol'
import { Config } from '../../tables'
import type { SkillRow } from '../../tables/rows/skill'
import { Attr, type Entry } from './battle_scene'

/** The `friend` of a skill for its user's own side. */
export const FRIENDLY = 2

/** A list of ids and values in turn, as pairs. */
export const pairsOf = (list: readonly number[]): [id: number, value: number][] =>
  list.flatMap((id, at): [number, number][] => (at % 2 ? [] : [[id, list[at + 1] ?? 0]]))

/** Two decimal digits are a type: 1203 is 12 and 3. */
export const typesOf = (digits: number): number[] =>
  digits < 100 ? [digits] : [...typesOf(Math.floor(digits / 100)), digits % 100]

const isElemental = ({ tag }: Entry) => tag === BattleTag.Element || tag === BattleTag.ElementCrit

/** The next number follows that of this HP pair at once: an elemental hit comes with the blow. */
export function leavesNoGap(entries: readonly Entry[], pair: number): boolean {
  const next = entries.slice(pair * 2).find(({ attr }) => pairsOf(attr).some(([id]) => id === Attr.hp))
  return !!next && isElemental(next)
}

/** Not the first form of its line, or larger than others: it fills its picture. */
export function isGrown(species: number): boolean {
  const { image = 0, changeway = [] } = Config('card')?.[species] ?? {}
  return (Config('image')?.[image]?.scale ?? 100) > 100 || changeway.flat().indexOf(species) > 0
}

/** The attributes of the pet that takes a step's blow. */
export const petHit = (entries: readonly Entry[]) =>
  entries.findLast(({ pet, attr }) => pet && attr.length > 0)?.attr

export const Arrow = { weak: 0, strong: 1, even: 2 } as const
const NOT_SELF = 1
const ONLY_SELF = 2

interface Aimed {
  uid: number
  realSide: number
  types: readonly number[]
}

/** The arrow over a unit while the player aims a skill; none when it is no target. */
export function arrowOver(unit: Aimed, skill: SkillRow, acting: number, forced = 0): number | undefined {
  const { incude, friend, targetnum, attribute } = skill
  if (forced) return unit.uid === forced ? Arrow.weak : undefined
  if (incude === ONLY_SELF && friend === FRIENDLY && targetnum === 1)
    return unit.uid === acting ? Arrow.even : undefined
  if ((incude === NOT_SELF && unit.uid === acting) || friend === unit.realSide) return undefined
  if (friend === FRIENDLY || !attribute) return Arrow.even
  const matchups = Object.values(Config('conter') ?? {}).filter(
    ({ attacktype, defencetype }) => attacktype === attribute && unit.types.includes(defencetype),
  )
  const best = Math.max(0, ...matchups.map(({ damageadd }) => damageadd))
  return best > 100 ? Arrow.strong : best < 100 ? Arrow.weak : Arrow.even
}
