import type { TextColumn } from '../columns'

export interface PetRow extends TextColumn<'name'> {
  /** Its egg group, from 1. */
  type: number
  /** Its row of `animpath` in battles. */
  batanimapathid?: number
  /** The same in the pet room. */
  animpathid?: number
  /** Its picture and that of its egg, in "pet/head". */
  icon?: string
  eggicon?: string
}
