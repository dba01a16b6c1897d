import { Label } from '#engine'
import type { ListCell } from '../../core/component/list_slot'
import { Stat } from '../../core/kit'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'

export const layout = Stat.layout({ width: 400 })

/** The texts of the tile, and their colours unless the line has its own. */
const TEXTS = [
  ['name', 'note'],
  ['value', 'normal'],
  ['gain', 'enough'],
] as const

export interface AttributeLine {
  /** Attribute, value, whether that is a percentage in parts of ten thousand, and a text to add. */
  list?: readonly [attribute: number, value?: number, percent?: number | boolean, added?: string]
  /** Colour rows of name, value and added text; 0 leaves a text as it is. */
  color?: readonly number[]
  /** Stands there in place of an attribute. */
  describe?: string
}

/** One attribute with its value. */
export class common_attr_unit extends Stat implements ListCell {
  initData(_index: number, { list = [0], color = [], describe }: AttributeLine): void {
    const [type, value, percent, gain] = list
    this.show(
      describe
        ? { name: describe, value: '' }
        : { type, value: percent ? value : value || '', percent, gain },
    )
    for (const [at, [part, role]] of TEXTS.entries()) {
      const row = color[at]
      if (row) zqx.CodeBase.getColorCfg(this.part(part, Label), row)
      else this.part(part).color = textColor.onPage[role]
    }
  }
}
