import { CreatureCell } from '../../core/kit'
import { zqx } from '../../zqx'

export const layout = CreatureCell.layout({})

export interface Quarry {
  item?: { id: number }
  /** Grey without it. */
  unLock?: boolean
  count?: string
  /** A tap tells of the species. */
  isClick?: boolean
}

/** A creature of a ground. */
export class hunting_bagItem_unit extends CreatureCell {
  initData(_index: number, { item, unLock, count, isClick }: Quarry): void {
    this.show(item?.id, {
      missing: unLock ? undefined : 'grey',
      level: item && count,
      tap: item && isClick ? () => zqx.CodeBase.openItemView(item) : undefined,
    })
  }
}
