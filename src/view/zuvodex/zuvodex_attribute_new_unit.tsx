import { textColor } from '../../skin/look'
import type { SetBonus } from './collection'
import { layout as tile, zuvodex_attribute_unit } from './zuvodex_attribute_unit'

export const layout = tile

/** A bonus of one set, green once it is earned. */
export class zuvodex_attribute_new_unit extends zuvodex_attribute_unit {
  override initData(index: number, bonus: SetBonus & { isAll?: boolean }): void {
    super.initData(index, bonus)
    this.part('value').color = textColor.onPage[bonus.isAll ? 'enough' : 'note']
  }
}
