import { zqx } from '../../zqx'
import { GearCell } from '../gear'
import type { Carried } from './carried'

declare module '../../newStore' {
  interface DesignEvents {
    /** An item is to go into the fuse, or to come out of it. */
    carray_fuse_title: { data: Carried; bool: boolean }
  }
}

export const layout = GearCell.layout({ named: true, click: 'clickTypeFunc' })

/** An item that could be fused. */
export class carryOn_fuse_item_unit extends GearCell<{ gear: Carried }> {
  clickTypeFunc(): void {
    if (this._data)
      zqx.NewStore.triggerDesignListener('carray_fuse_title', { data: this._data.gear, bool: true })
  }
}
