import type { BaseType } from '../../../src/protocol'
import { isMaterialFor, type Pet, PetGear, PetGrowth, petGear, petStars } from '../../../src/rules/pet'
import { DAY, now } from '../../clock'
import { dice } from '../../dice'
import type { Player } from '../../player'
import { bags, type Entry } from '../item/bag'
import type { Goods } from '../item/goods'
import { adopt, moveOut } from './house'
import { isPet } from './kinds'
import { starsAt } from './levels'
import { HALO_IDS, TALENT_IDS } from './skills'

export const petBag = bags.petBag

const WASHES_A_DAY = 3
const STARS_A_TALENT = 2

export interface Grown {
  level?: number
  aptitude?: number
  halos?: number
  intimacy?: number
  /** Seconds of health that it has left. */
  health?: number
}

export const gear = (type: number, id: number): BaseType.EquipData => ({ type, id, range: [] })

/** A growth entry that can be changed. */
export const track = (pet: Pet, kind: number) =>
  pet.cultureAttr.find(({ type }) => type === kind) as Required<BaseType.TypeData>

/** Opens one halo for each star, and a further talent for every two. */
export function unlock(pet: Pet) {
  for (const [at, halo] of petGear(pet, PetGear.halo).entries()) halo.value = Number(at < petStars(pet))
  for (const [at, talent] of petGear(pet, PetGear.talent).entries())
    talent.value = Number(at * STARS_A_TALENT <= petStars(pet))
}

/** The record of a new pet, for `adopt`. Its talents and halos go by its kind. */
export function newPet(id: number, grown: Grown = {}): Pet {
  const { level = 1, aptitude = 1 + dice.below(2), halos = 1, intimacy = 1, health = 3 * DAY } = grown
  const some = (ids: number[], count: number) =>
    Array.from({ length: count }, (_, at) => ids[(id + at) % ids.length]!)
  const pet: Pet = {
    id,
    count: 1,
    cultureAttr: [
      { type: PetGrowth.star, value: starsAt(level) },
      { type: PetGrowth.level, value: level },
      { type: PetGrowth.intimacy, value: intimacy, exp: 0 },
      { type: PetGrowth.health, exp: now() + health },
      { type: PetGrowth.washes, value: WASHES_A_DAY, exp: WASHES_A_DAY, itemAdd: 0 },
    ],
    equipdata: [
      gear(PetGear.aptitude, aptitude),
      ...some(HALO_IDS, halos).map((halo) => gear(PetGear.halo, halo)),
      ...some(TALENT_IDS, 2).map((talent) => ({ ...gear(PetGear.talent, talent), vtype: aptitude })),
    ],
  }
  unlock(pet)
  return pet
}

export const goods: Goods = {
  pet: {
    is: isPet,
    give(player, id, count) {
      for (let i = 0; i < count; i++) adopt(player, newPet(id))
    },
  },
}

/** The pets of these uids, if they are different ones and all fit. */
export function petsNamed(player: Player, uids: readonly number[], fits: (pet: Entry) => boolean) {
  const pets = petBag.of(player).filter((pet) => uids.includes(pet.uid) && fits(pet))
  return pets.length === uids.length ? pets : undefined
}

/** Exactly so many others that can be used up for a pet. */
export const materialsFor = (player: Player, pet: Pet, uids: readonly number[], count: number) =>
  uids.length === count ? petsNamed(player, uids, (other) => isMaterialFor(pet, other)) : undefined

/** Pets leave, and the one that they served has changed: one push. */
export function partWith(player: Player, gone: readonly Entry[], served?: Entry) {
  petBag.together(player, () => {
    for (const pet of gone) petBag.take(player, pet)
    if (served) petBag.changed(player, served)
  })
  moveOut(player, gone)
}
