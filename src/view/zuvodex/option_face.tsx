import type { NodeProps, NodeRecord } from '#engine'
import { Piece, pressable, Txt } from '../../core/kit'

const LINE = {
  as: 'note',
  left: 14,
  centerY: 3,
  height: 50,
  lineHeight: 24,
  align: 'center',
  valign: 'center',
  overflow: 'shrink',
} as const

/** A chip of a fixed width for a `ChoiceCell`; `room` stays free at its right end. */
export const OptionFace = ({ room = 0, children, ...props }: NodeProps & { room?: number }): NodeRecord => (
  <node width={200} height={60} {...props} use={pressable('didClick', { clickDelay: 0 })}>
    <Piece name="ndNormal" is="chip-off" cover>
      <Txt name="txtNormal" {...LINE} right={14 + room} dark />
    </Piece>
    <Piece name="ndSelect" is="chip-on" cover>
      <Txt name="txtSelect" {...LINE} right={14 + room} />
    </Piece>
    {children}
  </node>
)
