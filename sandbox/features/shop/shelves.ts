import { rewards } from '../../rewards'
import type { Ware, Wares } from './mall'

/** An item, how many of it, the currency, the price, and whatever else the ware has. */
export type Line = [item: number, count: number, currency: number, price: number, more?: Partial<Ware>]

/** The wares of one shop, with ids that count on from the first. */
export const shelf = (shop: number, firstId: number, lines: Line[], all?: Partial<Ware>): Wares =>
  Object.fromEntries(
    lines.map(([item, count, currency, price, more], i): [number, Ware] => [
      firstId + i,
      { shop, gives: rewards([item, count]), price: [currency, price], ...all, ...more },
    ]),
  )
