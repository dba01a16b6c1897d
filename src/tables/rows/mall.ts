/** Goods of a shop, by the shop's type. */
export interface MallRow {
  id: number
  type: number
  itemModelId: number
  cost: number
  /** The item that is paid with. */
  costtype?: number
  /** How often it can be bought; then it leaves the list unless it is to be shown. */
  countlimit?: number
  showcountlimit?: number
}
