/*
 * Shows one effort in a list: its value, its cap and what a trip adds, found by matching the row's
 * type against the attribute ids of the rewards.
 */
import type { ListCell } from '../../core/component/list_slot'
import { Stat } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { VelkariTravel } from '../../protocol'
import type { EffortRow } from '../item/common_cultivate_effort_unit'

export const layout = Stat.layout({ bar: 'slim' })

/** An effort value against its cap, and what a trip adds to it. */
export class elves_travel_cultivate_effort_unit extends Stat implements ListCell {
  readonly wide = true

  initData(_index: number, row: EffortRow & { attrRwd: readonly VelkariTravel.AttrReward[] }): void {
    const { value = 0, index, type } = row.cfg
    const { count = 0 } = row.attrRwd.find(({ attrId }) => attrId === type) ?? {}
    // Stops at the cap: 95 of 100 with a reward of 10 shows (+5). At or above the cap this is zero
    // or less, and no gain is written.
    const gain = Math.min(count, row.effortsMax - value)
    const name = index ? text(index) : undefined
    this.show({ type, name, value, max: row.effortsMax, gain: gain > 0 ? `(+${gain})` : undefined })
  }
}
