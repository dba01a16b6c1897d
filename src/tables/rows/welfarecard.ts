/** The month card, the week card, the speed card and the lifelong card. */
export interface WelfareCardRow {
  id: number
  /** The product that buys it. */
  rechargeId: number
  /** Diamonds over its whole time. */
  total?: number
  /** Its bonus, in hundredths of a percent. */
  exp?: number
}
