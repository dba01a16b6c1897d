import type { PetHouse } from '../../../src/protocol'
import { type Pet, PetGrowth, petGrowth } from '../../../src/rules/pet'
import { DAY, now } from '../../clock'
import { type Player, state } from '../../player'
import { ADD, bags, type Entry, REMOVE } from '../item/bag'

/** The types of a pet's `cdList`: the times from which it is so. */
export const Due = { dirty: 3, sick: 4 } as const

/** Who lives in the pet room. */
export const residentsOf = state((): PetHouse.HousePet[] => [])

const uidsOf = state(() => ({ last: 0 }))
export const newResidentUid = (player: Player) => ++uidsOf(player).last

/** A pet comes into the bag and into the pet room. One that hatches keeps the `uid` of its egg there. */
export function adopt(
  player: Player,
  record: Pet,
  { uid = newResidentUid(player), cleanFor = DAY } = {},
): Entry {
  const pet = bags.petBag.add(player, record)
  const cdList = [
    { type: Due.dirty, value: now() + cleanFor },
    { type: Due.sick, value: petGrowth(pet, PetGrowth.health).exp },
  ]
  const resident = { uid, id: pet.id, petId: pet.id, petUid: pet.uid, cultureAttr: [], cdList }
  residentsOf(player).push(resident)
  player.send('PetHouse.MsgPetHousePetUpdate', { list: [{ opt: ADD, pet: resident }] })
  return pet
}

export function moveOut(player: Player, pets: readonly Entry[]) {
  const residents = residentsOf(player)
  const gone = residents.filter(({ petUid }) => pets.some(({ uid }) => uid === petUid))
  for (const resident of gone) residents.splice(residents.indexOf(resident), 1)
  player.send('PetHouse.MsgPetHousePetUpdate', { list: gone.map((pet) => ({ opt: REMOVE, pet })) })
}
