import { Stat } from '../../core/kit'
import { lang } from '../../global'
import type { BaseType } from '../../protocol'
import { textColor } from '../../skin/look'

export const layout = Stat.layout({ width: 300, height: 68 })

/** What the underground city adds to one attribute. */
export class undergroundCity_attr_unit extends Stat {
  initData(_index: number, { id, count }: BaseType.RechData): void {
    this.show({
      type: id,
      name: `${lang.EquipMentType[id] ?? ''}:`,
      value: count,
      color: textColor.onPage.enough,
    })
  }
}
