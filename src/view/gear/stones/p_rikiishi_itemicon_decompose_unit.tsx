import { zqx } from '../../../zqx'
import type { Owned } from '../bags'
import { GearCell } from '../gear_cell'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A stone was ticked, or its tick taken off. */
    q_rikiishi_decomposeChoice: { uid: number; show: boolean }
    /** These stones are chosen now, and no others. */
    q_rikiishi_decomposeChoice_sx: { arr: readonly Owned[] }
  }
}

export const layout = GearCell.layout({ named: true, click: 'didClick' })

interface Spare {
  gear: Owned
  /** The choice is the pop-up's, since only the stones in sight have a cell. */
  isChosen(): boolean
}

/** A stone that could be ground to dust. */
export class p_rikiishi_itemicon_decompose_unit extends GearCell<Spare> {
  override initWidget(): void {
    this.addStateLister(
      ({ arr }) => this.tick(arr.some(({ uid }) => uid === this._data?.gear.uid)),
      'q_rikiishi_decomposeChoice_sx',
    )
  }

  protected override show({ gear, isChosen }: Spare): void {
    super.show({ gear })
    this.tick(isChosen())
  }

  private tick(on: boolean): void {
    this.shown('tick', on)
    this.light(on)
  }

  didClick(): void {
    if (!this._data) return
    const show = !this._data.isChosen()
    this.tick(show)
    zqx.NewStore.triggerDesignListener('q_rikiishi_decomposeChoice', { uid: this._data.gear.uid, show })
  }
}
