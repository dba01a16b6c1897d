import { zqx } from '../../zqx'
import { type Gear, GearCell } from '../gear'

declare module '../../newStore' {
  interface DesignEvents {
    /** A golden slot was chosen, from 1, with what it holds. */
    carryOn_details_JS_sprite: { index: number; data: Gear | undefined }
  }
}

export const layout = GearCell.layout({ click: 'clickOpenDescFunc' })

/** A golden slot to choose; a closed one says when it opens. */
export class carryOn_details_JS_item_unit extends GearCell {
  clickOpenDescFunc(): void {
    if (this._data?.closed) this.tap()
    else
      zqx.NewStore.triggerDesignListener('carryOn_details_JS_sprite', {
        index: this.index,
        data: this._data?.gear,
      })
  }
}
