/** The odds of new halos at a pet's wash. */
export interface PetBathRow {
  /** How many halos the pet and the material have, four at most. */
  main: number
  materials: number
  /** In parts of ten thousand, for the entry of `haloadd` at the same place. */
  weight: number[]
  haloadd: number[]
}
