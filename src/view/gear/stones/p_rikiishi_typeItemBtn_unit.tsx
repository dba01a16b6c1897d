import { ChipTab } from '../../../core/kit'
import { zqx } from '../../../zqx'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A filter was tapped; 0 is all kinds. */
    q_rikiishi_clickOpenType: { id: number }
  }
}

export const layout = ChipTab.layout({})

/** A kind of stone to filter the bag by. */
export class p_rikiishi_typeItemBtn_unit extends ChipTab {
  override didClick(): void {
    zqx.NewStore.triggerDesignListener('q_rikiishi_clickOpenType', { id: this.index })
  }
}
