import type { PetHouse } from '../../../protocol'
import { Care, dueCares } from '../../../rules/breeding'
import { petLevel } from '../../../rules/pet'
import { zqx } from '../../../zqx'
import { petOf } from '../../pet'
import { houseInfo, moodOfHouse } from '../house'

/** A pet or an egg of the house. */
export type Resident = PetHouse.HousePet

const MOOD_FULL = 1003527
const IS_SICK = 1003383
const IS_DIRTY = 1003456
const IS_CLEAN = 1003454
const IS_HEALTHY = 1003455

export const isEgg = ({ petUid }: Resident) => !petUid
export const residentOf = (uid: number | undefined) => houseInfo().list?.find((each) => each.uid === uid)

/** The row of `pet` that it is, or will be. */
export const kindOf = ({ petUid, petId }: Resident) => (petUid && petOf(petUid)?.id) || petId

export const needs = (resident: Resident, care: number) =>
  dueCares(resident, zqx.CodeBase.getServTime()).includes(care)

/** The highest pets first, the eggs last. One whose pet is not in the bag is left out. */
export function residents(): Resident[] {
  const level = ({ petUid }: Resident) => {
    const pet = petUid && petOf(petUid)
    return pet ? petLevel(pet) : 0
  }
  return (houseInfo().list ?? [])
    .filter((resident) => isEgg(resident) || petOf(resident.petUid))
    .sort((a, b) => level(b) - level(a) || kindOf(b) - kindOf(a))
}

/** The text that says why a pet can't have this care now. */
export function objection(pet: Resident, care: number): number | undefined {
  const due = dueCares(pet, zqx.CodeBase.getServTime())
  const { mood, most } = moodOfHouse()
  if (care === Care.clean) return due.includes(care) ? undefined : IS_CLEAN
  if (care === Care.cure) return due.includes(care) ? undefined : IS_HEALTHY
  if (care === Care.toy && mood >= most) return MOOD_FULL
  if (due.length) return due[0] === Care.cure ? IS_SICK : IS_DIRTY
  return undefined
}
