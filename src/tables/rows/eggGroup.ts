import type { RewardList, TextColumn } from '../columns'

/** By the `egg` of the species that lay it. */
export interface EggGroupRow extends TextColumn<'eggname'> {
  /** The egg as an item. */
  egg: number
  /** The price of a consignment. */
  consum: RewardList
  eggicon: string
  animpathid: number
}
