export interface PetLevelRow {
  hp: number
}
