import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit, type IconRow } from '../item/common_itemicon_unit'

export { layout } from '../item/common_itemicon_unit'

const DIAMONDS = 1
const ITEM_WAY = 9

/** One item of a ranking's prize; a fragment tells of its creature. */
export class bossBattle_YL_list_item_unit extends common_itemicon_unit {
  protected override show(row: IconRow): void {
    super.show({ ...row, count: `X${row.count}` })
  }

  override didClickItem(): void {
    const id = this._data?.id ?? 0
    const item = Config('item')?.[id]
    if (!item || id === DIAMONDS) return
    if (item.type !== 'CHIP') return zqx.CodeBase.openDesignatedUI(ITEM_WAY, { item })
    zqx.ViewMgr.showUI('elves_system_details_sys', null, 0, { id: item.effectvalue?.[1] ?? id, type: 0 })
  }
}
