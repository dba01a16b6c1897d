import { zqx } from '../../../zqx'
import type { Owned } from '../bags'
import { GearCell } from '../gear_cell'

declare module '../../../newStore' {
  interface DesignEvents {
    /** This stone and its equals are to be synthesised. */
    q_rikiishi_clickSynthesisItem: Owned
  }
}

export const layout = GearCell.layout({ named: true, click: 'didClick' })

/** A stone that could go into a better one. */
export class p_rikiishi_itemicon_synthesis_unit extends GearCell<{ gear: Owned }> {
  didClick(): void {
    zqx.NewStore.triggerDesignListener('q_rikiishi_clickSynthesisItem', this._data?.gear)
  }
}
