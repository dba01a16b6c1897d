import type { BaseType } from '../../../protocol'
import { WashResult, WashResultLayout } from '../wash/wash_result'
import { gradedLine } from './pieces'

export const layout = <WashResultLayout />

/** A new roll of the extra lines of a piece of equipment. */
export class elf_equipment_clearOver_pop extends WashResult {
  protected line(line: BaseType.EquipData) {
    return gradedLine(line)
  }
}
