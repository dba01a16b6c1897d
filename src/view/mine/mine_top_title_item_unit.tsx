import { ChoiceCell } from '../../core/component/choice'
import { Chip } from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

declare module '../../newStore' {
  interface DesignEvents {
    /** The mines of this depth, from 1, are to be shown. */
    su_btnTitle: { index: number }
  }
}

export const layout = (
  <node width={196} height={60}>
    <Chip name="chip" />
  </node>
)

const LOCKED = 1002925

export interface MineTab {
  /** From 1; also the trainer's least degree. */
  id: number
  title: number
  locked: boolean
}

/** A depth of the mines. */
export class mine_top_title_item_unit extends ChoiceCell<MineTab> {
  protected draw(): void {}

  override setSelect(chosen: boolean): void {
    const { title, locked } = this.entry
    const chip = this.part('chip', Chip)
    chip.show({ text: title, locked: locked ? '' : undefined }, chosen, () => this.didClick())
    chip.node.width = this.node.width
  }

  override didClick(): void {
    if (this.entry.locked) tell(LOCKED)
    else zqx.NewStore.triggerDesignListener('su_btnTitle', { index: this.entry.id })
  }
}
