import type { BaseType } from '../../../protocol'
import { WashResult, WashResultLayout } from '../wash/wash_result'
import { stoneLine } from './stones'

export const layout = <WashResultLayout close="close" />

/** A new roll of the lines of a power stone, with the changed ones marked. */
export class p_rikiishi_clearOver_pop extends WashResult {
  protected line(line: BaseType.EquipData, old?: BaseType.EquipData) {
    return { ...stoneLine(line), fresh: old?.type !== line.type || old.value !== line.value }
  }
}
