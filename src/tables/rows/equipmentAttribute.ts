/** The least and the greatest value of a washed attribute. */
export interface EquipmentAttributeRow {
  num: [lowest: number, highest: number]
}
