import { zqx } from '../../zqx'
import { GearCell, type GearEntry } from '../gear'
import type { Carried } from './carried'

declare module '../../newStore' {
  interface DesignEvents {
    /** A material was tapped, to tick it or to take its tick off. */
    carryOn_risingStar_choice: Carried
  }
}

export const layout = GearCell.layout({ named: true, click: 'clickBtnFunc' })

/** An item that could pay for a star. */
export class carryOn_risingStar_choice_item_unit extends GearCell<GearEntry & { gear: Carried }> {
  clickBtnFunc(): void {
    zqx.NewStore.triggerDesignListener('carryOn_risingStar_choice', this._data?.gear)
  }
}
