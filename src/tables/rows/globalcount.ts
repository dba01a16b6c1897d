import type { TextColumn } from '../columns'
import type { Privilege } from './vip'

/** A limited action and the price of doing it more often. */
export interface CountRow extends TextColumn<'name' | 'show'> {
  /** Uses that may be bought a day. */
  costCount: number
  /** What everybody has a day. */
  count?: number
  /** Column of `vip` that replaces `costCount`. */
  vipBuyCount?: Privilege
  buyconsume?: number
  /** 3 prices by a constant's list, 1 and 4 by cost tiers. */
  buyType?: number
  /** Cost of one use. */
  otherconsume?: number
  /** The purchase says how many more there are. */
  countshow?: number
}
