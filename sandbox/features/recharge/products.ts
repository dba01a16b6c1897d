import { offered } from '../../feature'
import type { Player } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { type Rows, type Tables, type Words, words } from '../../tables'
import { reward } from '../item/goods'
import { countPayment } from '../item/payments'
import { countPurchase, purchasesOf } from './purchases'
import { raiseVip } from './vip'

/** Something that is sold for money. */
export interface Product {
  name: Words
  /** In dollars. */
  price: number
  /** They come with the payment. */
  diamonds?: number
  /** It can be bought only once. */
  once?: boolean
  /** Whether it is on sale for the player now. */
  onSale?(player: Player): boolean
  /** Gives what it is besides diamonds, and pushes that. */
  grant?(player: Player): void
  /** Further columns; with `isshow` and `icon` the recharge shop lists it. */
  row?: Partial<Rows['recharge']>
}

/** By their ids; the rows of `recharge` follow from them. */
export type Products = Record<number, Product>

declare module '../../feature' {
  interface Offers {
    products: Products
  }
}

/** What a dollar is worth. */
export const DIAMONDS_FOR_ONE = 60

export const derivedTables = (): Tables => ({
  recharge: Object.fromEntries(
    Object.entries(offered('products')).map(([id, { name, price, diamonds, row }]) => [
      id,
      {
        name: words('', '', ''),
        productName: words(`1:${name.zh}`, `1:${name.en}`, `1:${name.kr}`),
        currency: `1:${price}`,
        ...(diamonds && { diamonds: `1:${diamonds}` }),
        ...row,
      },
    ]),
  ),
})

/** Takes every payment. False, and nothing changes, for what is not on sale. */
export function takePayment(player: Player, rechargeId: number): boolean {
  const product = offered('products')[rechargeId]
  if (!product || product.onSale?.(player) === false) return false
  if (product.once && purchasesOf(player, rechargeId) > 0) return false
  const { price, diamonds, grant } = product
  const worth = price * DIAMONDS_FOR_ONE
  const times = purchasesOf(player, rechargeId) ? 1 : (product.row?.times ?? 1)
  if (diamonds) reward(player, rewards([DIAMONDS, diamonds]), times)
  countPurchase(player, rechargeId)
  raiseVip(player, worth)
  grant?.(player)
  countPayment(player, { rechargeId, price, diamonds: worth })
  return true
}
