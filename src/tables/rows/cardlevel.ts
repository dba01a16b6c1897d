import type { RewardList, TextColumn } from '../columns'

/** A level of a creature, and of its intimacy. */
export interface GradeRow extends TextColumn<'name'> {
  color: number
  /** Experience that leads to the next one. */
  exp?: number
  qmexp: number
  /** The price of that level of intimacy in the older creature panel. */
  qmcoin?: { Coin: number }
  /** The least rank for intimacy to rise from here. */
  qmneedrank?: number
  /** What it took to get here, for a release or a rebirth. */
  returnexp?: number
  returnqm?: RewardList
}
