import type { Gear } from '../gear_cell'
import { STAR_RESULT, StarResult } from '../star_result'
import { baseLines } from './pieces'

export const layout = STAR_RESULT

/** A piece of equipment with its base lines at the old star and at the new. */
export class elf_equipment_risingStarReward_pop extends StarResult {
  protected tell(gear: Gear) {
    return { lines: baseLines(gear) }
  }
}
