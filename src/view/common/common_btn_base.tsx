import { ChoiceCell } from '../../core/component/choice'
import { CardTab } from '../../core/kit'
import { RECHARGE_WAY } from './open_ways'

export const layout = <CardTab click="didClickThisBtn" />

/** What a tab of a card shows. */
export interface RowButton {
  name?: string
  /** Key of the red point. */
  btnId?: number
  width?: number
  /** An offer of the recharge shop goes when it ends. */
  endTime?: number
  onEnd?: () => void
  viewId?: number
  /** Seconds without another tap on such buttons. */
  btnCd?: number
}

/** A tab on the upper edge of a card. */
export class common_btn_base extends ChoiceCell<RowButton> {
  protected draw({ btnId, width, name = '', endTime = 0, viewId }: RowButton): void {
    this.caption(name)
    this.redKey(btnId)
    if (width) this.node.width = width
    this.setDownTimestamp(viewId === RECHARGE_WAY ? endTime : 0)
  }

  didClickThisBtn(): void {
    this.didClick()
  }

  setHideSelf(shown: boolean): void {
    this.node.active = shown
  }

  override timeEnd(): void {
    const { choice, entry } = this
    // Another offer may have gone in the same frame.
    choice?.remove(choice.entries.indexOf(entry))
    entry?.onEnd?.()
  }
}
