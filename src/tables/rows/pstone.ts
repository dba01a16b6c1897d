import type { RewardEntry, RewardList, TextColumn } from '../columns'

/** A power stone, by its item; that of the next level has the next id. `des` says who can wear it. */
export interface PowerStoneRow extends TextColumn<'name' | 'des'> {
  lv: number
  /** Its kind, 1 to 4. */
  type: number
  /** The level that a creature needs to wear it. */
  cardlv: number
  /** Of making one stone of four. */
  cost: RewardList
  /** Prices of a wash by the number of locked lines, in items and in money. */
  bathitem: RewardEntry[][]
  bathgold: RewardEntry[][]
}
