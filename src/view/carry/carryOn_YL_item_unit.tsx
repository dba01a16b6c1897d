import { zqx } from '../../zqx'
import { GearCell } from '../gear'

declare module '../../newStore' {
  interface DesignEvents {
    /** The id of the kind that was tapped in the catalogue. */
    carray_YL_item: number
  }
}

export const layout = GearCell.layout({ named: true, click: 'clickOpenDescFunc' })

/** A kind of carried item in the catalogue. */
export class carryOn_YL_item_unit extends GearCell {
  clickOpenDescFunc(): void {
    zqx.NewStore.triggerDesignListener('carray_YL_item', this._data?.gear?.id)
  }
}
