/** Goods of a shop, by the shop's type. */
export interface MallRow {
  id: number
  type: number
  /** Its place in a shop that is listed from this table alone. */
  index?: number
  /** The row of `reward` that holds it, and the id under which it is bought. */
  itemModelId: number
  /** How many it gives, as the pass's shop shows it. */
  num?: number
  /** A piece of equipment without either has the price of its own row. */
  cost?: number
  originalcost?: number
  /** The item that is paid with. */
  costtype?: number
  /** The field of the role that holds the player's own discount, in tenths of the price. */
  disattr?: string
  /** The first is a discount that the tag names. */
  discountId?: number[]
  /** Row of `image`: a figure in place of the item's picture. */
  showimage?: number
  sexlimit?: number
  levellimit?: number[]
  /** The first is named in the purchase. */
  activity?: number[]
  /** How often it can be bought; then it leaves the list unless it is to be shown. */
  countlimit?: number
  showcountlimit?: number
  /** Purchases a day, of a daily offer. */
  daylimit?: number
}
