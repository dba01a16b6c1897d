import { zqx } from '../../zqx'
import type { Gear } from './gear_cell'

/** Tells what was used up, kind by kind. */
export function showUsed(used: readonly Gear[]): void {
  for (const id of new Set(used.map((item) => item.id)))
    zqx.ViewMgr.showConsumeItemTips([{ id, count: used.filter((item) => item.id === id).length }])
}
