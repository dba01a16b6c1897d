import type { PetHouse } from '../protocol'

export const HAPPIEST = 100
/** Seconds in which a consigned pair gains a point of happiness. */
export const POINT_SECONDS = 600

/** The rows of `interact`. A pet's `cdList` says from when it needs the third and the fourth. */
export const Care = { feed: 1, toy: 2, clean: 3, cure: 4, stroke: 5, polish: 6 } as const
/** What `use` of such a row begins with. */
export const CareFor = { pet: 1, egg: 2 } as const

/** The type of an egg's `cultureAttr`. */
export const HATCH_VALUE = 3

export const hatchValue = ({ cultureAttr }: PetHouse.HousePet) =>
  cultureAttr.find(({ type }) => type === HATCH_VALUE)?.value ?? 0

/** The cares whose time has come for a pet, in the order of the list. It may still have those of its egg. */
export const dueCares = ({ cdList }: PetHouse.HousePet, now: number): number[] =>
  cdList.flatMap(({ type, value = 0 }) =>
    (type === Care.clean || type === Care.cure) && value < now ? type : [],
  )

/** From when an egg can have this care again. */
export const restsUntil = ({ cdList }: PetHouse.HousePet, care: number) =>
  cdList.find(({ type }) => type === care)?.value ?? 0

interface Species {
  allup?: number
  assess: number
}

/** What a pair begins with. `constant` gives the values of a row of `configvalue`. */
export function expectedHappiness(a: Species, b: Species, constant: (id: number) => number[]): number {
  const [base = 0, power = 0, weight = 0] = constant(10288).map((value) => value / 10_000)
  const rating = ({ assess }: Species) => constant(10294)[assess - 1] ?? 0
  const apart = Math.abs((a.allup ?? 0) - (b.allup ?? 0))
  return Math.max(0, Math.floor(((base - apart ** power * weight) * (rating(a) + rating(b))) / 20_000))
}

export function liveHappiness({ time, happy }: Pick<PetHouse.LayCard, 'time' | 'happy'>, now: number) {
  const byTime = HAPPIEST - Math.floor((time - now) / POINT_SECONDS + 1)
  return Math.min(HAPPIEST, Math.max(byTime, happy))
}
