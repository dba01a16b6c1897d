import { DIAMONDS } from '../../global'
import { Config } from '../../tables'
import { openItem, openSpecies } from '../common/open_ways'
import { common_itemicon_unit, type IconRow } from '../item/common_itemicon_unit'

export { layout } from '../item/common_itemicon_unit'

/** One item of a ranking's prize; a fragment tells of its creature. */
export class bossBattle_YL_list_item_unit extends common_itemicon_unit {
  protected override show(row: IconRow): void {
    super.show({ ...row, count: `X${row.count}` })
  }

  override didClickItem(): void {
    const id = this._data?.id ?? 0
    const item = Config('item')?.[id]
    if (!item || id === DIAMONDS) return
    if (item.type === 'CHIP') openSpecies(Number(item.effectvalue?.[1] ?? id))
    else openItem({ id })
  }
}
