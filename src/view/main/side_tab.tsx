import { moveTo, type Node, type NodeProps, type NodeRecord } from '#engine'
import { Piece, pressable } from '../../core/kit'

const SLIDE = 0.4

/** The handle at the right edge of a panel that slides in from the window's left edge. */
export const SideTab = ({
  arrow,
  click,
  ...props
}: NodeProps & { arrow: string; click: string }): NodeRecord => (
  <node width={56} height={88} right={-52} {...props} use={pressable(click)}>
    <Piece name={arrow} is="arrow-right" x={-4} width={44} height={44} />
  </node>
)

/** The arrow points to where the next tap moves the panel. */
export function slide(panel: Node, x: number, arrow: Node, open: boolean): void {
  arrow.scaleX = open ? -1 : 1
  panel.stopAllActions()
  panel.runAction(moveTo(SLIDE, x, panel.y))
}
