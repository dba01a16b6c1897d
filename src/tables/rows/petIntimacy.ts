export interface PetIntimacyRow {
  /** Points to the next level; none at the last. */
  exp?: number
}
