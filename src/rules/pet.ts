import type { BaseType } from '../protocol'

/** An entry of the pet bag. */
export type Pet = BaseType.BagData

export const PET_BAG = 5
export const MOST_HALOS = 4

/** The types of a pet's `cultureAttr`. */
export const PetGrowth = {
  star: 1,
  level: 2,
  /** The level in `value`, the points in `exp`. */
  intimacy: 3,
  /** `exp` is the time until which it is healthy. */
  health: 4,
  /** `exp` washes are left of `value`; `itemAdd` were bought. */
  washes: 7,
} as const

/** The types of a pet's `equipdata`. A halo or a talent is unlocked when it has a `value`. */
export const PetGear = { aptitude: 1, halo: 2, talent: 3 } as const

/** What is absent counts as 0. */
export function petGrowth({ cultureAttr }: Pet, kind: number) {
  const { value = 0, exp = 0, itemAdd = 0 } = cultureAttr.find(({ type }) => type === kind) ?? {}
  return { value, exp, itemAdd }
}

export const petGear = ({ equipdata }: Pet, kind: number) => equipdata.filter(({ type }) => type === kind)

export const petLevel = (pet: Pet) => petGrowth(pet, PetGrowth.level).value
export const petStars = (pet: Pet) => petGrowth(pet, PetGrowth.star).value
/** From 1 to 4. */
export const aptitudeOf = (pet: Pet) => petGear(pet, PetGear.aptitude)[0]?.id ?? 0
export const haloCount = (pet: Pet) => Math.min(MOST_HALOS, petGear(pet, PetGear.halo).length)

/** The halo that the next advance unlocks. */
export const nextHalo = (pet: Pet) => petGear(pet, PetGear.halo).find(({ value }) => !value)

/** The number, from 1, of its team of a type; 0 for none. */
export const teamOfPet = ({ enter, team }: Pet, teamType: number) => (enter && team?.index[teamType - 1]) || 0

/** Whether another pet can be used up to advance or wash this one. */
export const isMaterialFor = (pet: Pet, other: Pet) =>
  !other.enter && other.id === pet.id && other.uid !== pet.uid

/** The row of a table of wash odds, by what is measured of the pet and of the material. */
export const oddsFor = <Row extends { main: number; materials: number }>(
  table: Record<number, Row | undefined> | undefined,
  measure: (pet: Pet) => number,
  pet: Pet,
  material: Pet,
) =>
  Object.values(table ?? {}).find((row) => row?.main === measure(pet) && row.materials === measure(material))

/** The rows of `petlevel` whose materials a released pet leaves. */
export const levelsPassed = <Row extends { star: number }>(
  table: Record<number, Row | undefined> | undefined,
  pet: Pet,
) =>
  Object.entries(table ?? {}).flatMap(([level, row]) =>
    row && Number(level) < petLevel(pet) && (row.star ?? 0) <= petStars(pet) ? [row] : [],
  )
