import type { TextColumn } from '../columns'

/** Something to buy for money. Amounts and `productName` are written as "type:value|…"; `name` is a corner caption. */
export interface RechargeRow extends TextColumn<'name' | 'productName'> {
  /** The price. */
  currency?: string
  /** What it gives; the payment order names the first amount as `paycount`. */
  diamonds?: string
  /** The former price of a pack. */
  originalcost?: number
  /** How many times the diamonds come at first, and with the first charge. */
  times?: number
  newtimes?: number
  triple?: number
  /** 4 is a gift, whose diamonds are a bonus. */
  type?: number
  /** Pictures in the folder "mall": the package, and what stands in place of its diamonds. */
  icon?: string
  titlename?: string
  /** Place in the recharge shop; without one it is not sold there. */
  isshow?: number
}
