/*
 * Gives the shared exchange another setting and its own slot cell, and adds a shine of the board
 * to what the base class does with a slot's report.
 */
import { Host } from '../../core/kit'
import { REQUIRED_SLOTS } from './recipes'
import type { SlotReport } from './yxExchange_item_unit'
import { Exchange, yxExchange_sys } from './yxExchange_sys'

export const layout = (
  <Exchange
    land="fest-garden"
    title={['花语厨房', 'Flower kitchen', '꽃말 주방']}
    slot="yxExchange_2_item_unit"
  >
    <Host is="sprout" size={220} x={286} y={-312} />
  </Exchange>
)

const SHINE = 16018

/** The exchange of the flower fair, where a new recipe shines. */
export class yxExchange_2_sys extends yxExchange_sys {
  protected override readonly rules: [number, number] = [1004085, 1004003]
  private hasShone = false

  protected override hear(report: SlotReport): void {
    super.hear(report)
    // The first recipe shines whichever slot completed it; after that only reports from optional
    // slots do, so a recount of a required item stays quiet.
    if (!this.recipe || (this.hasShone && report.index <= REQUIRED_SLOTS)) return
    this.hasShone = true
    this.board.shine(SHINE)
  }
}
