import type { NodeProps, NodeRecord } from '#engine'
import { Piece } from './pieces'
import { Tappable, tappable } from './tappable'
import { type Caption, Txt } from './texts'

/** A box to tick whose state its screen keeps. */
export class Check extends Tappable {
  static layout({ text, ...props }: NodeProps & { text: Caption }): NodeRecord {
    return (
      <row gap={12} height={68} {...props} use={tappable()}>
        <Piece is="check-off">
          <Piece name="ticked" is="check-on" />
        </Piece>
        <Txt as="label" text={text} />
      </row>
    )
  }

  show(ticked: boolean, tap: () => void): void {
    this.shown('ticked', ticked)
    this.onTap(tap)
  }
}
