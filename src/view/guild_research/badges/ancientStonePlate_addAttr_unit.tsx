import { Stat } from '../../../core/kit'
import type { Bonus } from '../../../tables/columns'
import { bonusValue } from '../bonus_words'

export const layout = Stat.layout({})

/** What a badge gives, and what it will give at its next level. */
export class ancientStonePlate_addAttr_unit extends Stat {
  readonly wide = true

  initData(_index: number, { attr, next }: { attr: Bonus; next: Bonus | undefined }): void {
    this.show({ type: attr[0], value: bonusValue(attr), next: next && bonusValue(next) })
  }
}
