import { did } from '../../deeds'
import { tellFeatures } from '../../feature'
import type { Player } from '../../player'

export interface Payment {
  /** Row of `recharge`. */
  rechargeId: number
  /** In money, and what that is worth in diamonds. */
  price: number
  diamonds: number
}

declare module '../../feature' {
  interface Moments {
    paid(player: Player, payment: Payment): void
  }
}

/** The one place where a payment is counted; who sells the product, or rewards paying, hears `paid`. */
export function countPayment(player: Player, payment: Payment) {
  did(player, 'paid', payment.price)
  did(player, 'recharged', payment.diamonds)
  tellFeatures('paid', player, payment)
}
