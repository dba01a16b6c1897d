/*
 * Keeps the pet room in step with the pet bag. Each resident has a uid of its own for the room and
 * points to its bag entry by petUid. Pets enter through adopt, which fills both places, and leave
 * through moveOut, which clears only the room; the caller takes them out of the bag.
 */
import type { PetHouse } from '../../../src/protocol'
import { Care } from '../../../src/rules/breeding'
import { type Pet, PetGrowth, petGrowth } from '../../../src/rules/pet'
import { DAY, now } from '../../clock'
import { type Player, state } from '../../player'
import { ADD, bags, type Entry, REMOVE } from '../item/bag'

/** Who lives in the pet room. */
export const residentsOf = state((): PetHouse.HousePet[] => [])

const uidsOf = state(() => ({ last: 0 }))
/**
 * Counts up before returning, so the first uid is 1 and none is used twice for a player.
 */
export const newResidentUid = (player: Player) => ++uidsOf(player).last

/** A pet comes into the bag and into the pet room. One that hatches keeps the `uid` of its egg there. */
export function adopt(
  player: Player,
  record: Pet,
  { egg, cleanFor = DAY }: { egg?: PetHouse.HousePet; cleanFor?: number } = {},
): Entry {
  // The bag comes first because its entry supplies the petUid that the resident needs.
  const pet = bags.petBag.add(player, record)
  const cdList = [
    { type: Care.clean, value: now() + cleanFor },
    { type: Care.cure, value: petGrowth(pet, PetGrowth.health).exp },
  ]
  const uid = egg?.uid ?? newResidentUid(player)
  const resident = { uid, id: pet.id, petId: pet.id, petUid: pet.uid, cultureAttr: [], cdList }
  const residents = residentsOf(player)
  // The egg must be the very object in this list, since indexOf goes by identity.
  if (egg) residents.splice(residents.indexOf(egg), 1)
  residents.push(resident)
  // Egg and pet share a uid, so the removal has to stand before the addition in the push.
  const shell = egg ? [{ opt: REMOVE, pet: egg }] : []
  player.send('PetHouse.MsgPetHousePetUpdate', { list: [...shell, { opt: ADD, pet: resident }] })
  return pet
}

export function moveOut(player: Player, pets: readonly Entry[]) {
  const residents = residentsOf(player)
  // The leavers are gathered in a list of their own, so cutting them out of residents can't make
  // the loop skip one.
  const gone = residents.filter(({ petUid }) => pets.some(({ uid }) => uid === petUid))
  for (const resident of gone) residents.splice(residents.indexOf(resident), 1)
  player.send('PetHouse.MsgPetHousePetUpdate', { list: gone.map((pet) => ({ opt: REMOVE, pet })) })
}
