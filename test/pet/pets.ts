import { petBag } from '../../sandbox/features/pet/pets'
import { petLevel } from '../../src/rules/pet'
import { cell, inside, open, player, sees, tap } from '../play'

export const [PUFFET, CHIRRUP, BOBBLE, NIBBIN] = [9001, 9002, 9003, 9004]

/** The world's pets of a kind, the highest first. */
export const mine = (kind: number) =>
  petBag
    .of(player)
    .filter(({ id }) => id === kind)
    .sort((a, b) => petLevel(b) - petLevel(a))

/** Opens the details of the highest pet of a kind, for the battle teams or for a mode. */
export async function openPet(kind: number, mode?: { type: number; teamCount: number }) {
  await open(119, mode)
  await tap(cell('svPets', petBag.of(player).indexOf(mine(kind)[0]!)))
  await sees('Pet details')
}

/** Ticks or unticks a line of the chooser. */
export const tick = (line: number) =>
  tap(inside(cell('pet_system_pet_details_advance_look_unit', line), 'txtAptitude'))
