export interface AdventureRow {
  buttonsortID: number
}
