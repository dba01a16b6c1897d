/** The pet house by its level. */
export interface PetHouseRow {
  moodNum?: number
}
