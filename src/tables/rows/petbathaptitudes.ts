/** The odds of each aptitude at a pet's wash. */
export interface PetBathAptitudesRow {
  /** The aptitudes of the pet and of the material. */
  main: number
  materials: number
  /** In parts of ten thousand, for the entry of `aptitudes` at the same place. */
  weight: number[]
  /** 0 leaves the aptitude as it is. */
  aptitudes: number[]
}
