import type { NodeProps, NodeRecord } from '#engine'
import { type Caption, Piece, Slot } from '../../core/kit'
import type { PieceName } from '../../skin/piece'
import { SlotTab } from '../common/slot_tab'

/** A tab of the pass window; its entry says whether something waits there. */
export class PassTab extends SlotTab<{ dot: boolean }> {
  static layout(props: NodeProps & { icon: PieceName; text: Caption }): NodeRecord {
    return (
      <Slot width={200} click="didClick" {...props}>
        <Piece name="dot" is="dot" x={42} y={46} hidden />
      </Slot>
    )
  }

  protected draw({ dot }: { dot: boolean }): void {
    this.shown('dot', dot)
  }
}
