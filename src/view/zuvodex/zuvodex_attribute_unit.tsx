import { Stat } from '../../core/kit'
import { lang } from '../../global/lang'
import type { SetBonus } from './collection'

export const layout = Stat.layout({ width: 296 })

/** A bonus of the index's sets. */
export class zuvodex_attribute_unit extends Stat {
  initData(_index: number, { id, count, percent }: SetBonus): void {
    const name = (percent ? lang.EquipMentPerType : lang.EquipMentType)[id]
    this.show({ type: id, value: count, percent, name })
  }
}
