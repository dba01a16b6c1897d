import type { ListCell } from '../../core/component/list_slot'
import { Stat } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'

export const layout = Stat.layout({ bar: true })

export interface EffortRow {
  /** `index` is a text for the name of the attribute `type`. */
  cfg: { value?: number; index?: number; type: number }
  effortsMax: number
}

/** How far an effort value has come. */
export class common_cultivate_effort_unit extends Stat implements ListCell {
  initData(_index: number, { cfg: { value = 0, index, type }, effortsMax }: EffortRow): void {
    this.show({
      type,
      name: index ? text(index) : undefined,
      value: Math.min(value, effortsMax),
      max: effortsMax,
    })
  }
}
