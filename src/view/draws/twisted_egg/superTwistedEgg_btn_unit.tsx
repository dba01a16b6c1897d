import { ChipTab } from '../../../core/kit'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The prizes of this twisted egg, from 0, are shown. */
    superEgg_updateSelect: number
  }
}

export const layout = ChipTab.layout({})

/** The tab of one egg's prizes. */
export class superTwistedEgg_btn_unit extends ChipTab {
  override initWidget(): void {
    this.addStateLister((egg) => this.setSelect(egg === this.index), 'superEgg_updateSelect')
  }
}
