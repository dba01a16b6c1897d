import { isMe } from '../../mgrs/code_base/role'
import { type Person, profileOf } from './avatar'
import type { Amount, Goods } from './goods'
import type { TrainerLook } from './plinth'
import { type Words, worded } from './words'

/** An entry of any ranking, as the server sends it. */
export interface Ranked extends Person, TrainerLook {
  name?: string | undefined
  title?: number | undefined
  power?: number | undefined
  rankValue?: readonly number[] | undefined
}

/** How the entries of a ranking are read. */
export interface RankRules<Entry> {
  /** The first of its `rankValue` unless set. */
  value?: ((entry: Entry) => string | number) | undefined
  /** Stands before every value. */
  label?: Words | undefined
  name?: ((entry: Entry) => string) | undefined
  /** A small line under the name. */
  note?: ((entry: Entry) => string) | undefined
  /** From 1; that in the list unless set. */
  place?: ((entry: Entry) => number) | undefined
  /** A creature of this species is shown in place of the trainer. */
  species?: ((entry: Entry) => number | undefined) | undefined
  /** The path of a picture in place of the head, such as a guild's. */
  emblem?: ((entry: Entry) => string | undefined) | undefined
  /** What a place, from 1, earns. */
  rewards?: ((place: number) => Goods) | undefined
  /** Hears a tap on a reward, in place of the item's own view. */
  look?: ((item: Amount) => void) | undefined
  /** So many places are shown, also those that nobody has. */
  places?: number | undefined
  /** Name, value and portrait of a place that nobody has. */
  vacant?: { name?: Words; value?: string | number; head?: number } | undefined
  /** By the `roleId` unless set. */
  isOwn?: ((entry: Entry) => boolean) | undefined
  /** Opens the profile of another trainer unless set. */
  tap?: ((entry: Entry) => void) | undefined
  /** False opens none. */
  profiles?: boolean | undefined
}

/** What a row or a step of the podium shows. */
export interface RankPlace {
  /** From 1; none for a span of places. */
  place?: number | undefined
  /** Nobody on a vacant place, and in a row that only tells of rewards. */
  who?: Ranked | undefined
  /** The portrait of a vacant place. */
  head?: number | undefined
  faceless?: boolean | undefined
  name: string
  note?: string | undefined
  label?: string | undefined
  value?: string | number | undefined
  species?: number | undefined
  emblem?: string | undefined
  rewards?: Goods
  /** Their counts are never shortened. */
  exact?: boolean
  look?: ((item: Amount) => void) | undefined
  own?: boolean | undefined
  tap?: (() => void) | undefined
}

const VACANT: Words = ['虚位以待', 'Up for grabs', '비어 있음']

/** An entry with neither `roleId` nor name is a vacant place. */
export function placesOf<Entry extends Ranked>(
  list: readonly (Entry | undefined)[],
  rules: RankRules<Entry>,
): RankPlace[] {
  const { vacant, tap, look, profiles = true } = rules
  return Array.from({ length: rules.places ?? list.length }, (_, at): RankPlace => {
    const entry = list[at]
    const name = entry && (rules.name?.(entry) ?? entry.name)
    const place = (entry && rules.place?.(entry)) ?? at + 1
    const common = { place, label: worded(rules.label), rewards: rules.rewards?.(place), look }
    if (!entry || !(entry.roleId || name))
      return { ...common, name: worded(vacant?.name ?? VACANT), value: vacant?.value, head: vacant?.head }
    return {
      ...common,
      who: entry,
      name: name ?? '',
      note: rules.note?.(entry),
      value: rules.value?.(entry) ?? entry.rankValue?.[0],
      species: rules.species?.(entry),
      emblem: rules.emblem?.(entry),
      own: rules.isOwn?.(entry) ?? isMe(entry.roleId),
      tap: tap ? () => tap(entry) : profiles ? profileOf(entry) : undefined,
    }
  })
}
