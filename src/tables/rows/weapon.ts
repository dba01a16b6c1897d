/** An item of the collection book, by the item's id. */
export interface WeaponRow {
  quality: number
}
