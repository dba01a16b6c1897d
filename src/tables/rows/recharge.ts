import type { TextColumn } from '../columns'

/** Something to buy for money; amounts are written as "type:amount|…". */
export interface RechargeRow extends TextColumn<'name' | 'productName' | 'titlename'> {
  currency?: string
  diamonds?: string
  times?: number
  triple?: number
  type?: number
  icon?: string
  /** Place in the recharge shop; without one it is not sold there. */
  isshow?: number
}
