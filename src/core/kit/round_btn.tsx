/*
 * Draws an icon on a round piece scaled to `size`, and makes the whole node pressable, caption
 * included.
 */
import type { NodeRecord } from '#engine'
import type { PieceName } from '../../skin/piece'
import { type PressProps, pressed } from './buttons'
import { Piece } from './pieces'
import { type Caption, Txt } from './texts'

/** A round button over the map or a picture, with its name on the lower edge. */
export function RoundBtn({
  icon,
  text,
  click,
  size = 92,
  children,
  ...props
}: PressProps & { icon: PieceName; text?: Caption; size?: number }): NodeRecord {
  // The added height makes room for the caption: 92 becomes 108 with text and 96 without. `props`
  // can replace width and height, but not `use`.
  return (
    <node
      width={size + 4}
      height={size + (text === undefined ? 4 : size < 92 ? 10 : 16)}
      {...props}
      use={pressed(click, props)}
    >
      <Piece is="round" top={0} centerX={0} scale={size / 96}>
        <Piece is={icon} y={4} width={60} height={60} />
      </Piece>
      {text !== undefined && <Txt text={text} as="mapName" dark bottom={0} centerX={0} />}
      {children}
    </node>
  )
}
