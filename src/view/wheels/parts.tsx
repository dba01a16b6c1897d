import type { NodeProps, NodeRecord } from '#engine'
import { type BtnProps, CELL, CellFace, Piece } from '../../core/kit'
import { globals } from '../../global'

export const wheelPicture = (name: string) => `${globals.ResNetPath}wheels/${name}`

/** A place of a ring, counted clockwise from the top. */
export function onRing(at: number, places: number, radius: number) {
  const angle = (2 * Math.PI * at) / places
  return { x: Math.round(radius * Math.sin(angle)), y: Math.round(radius * Math.cos(angle)) }
}

/** A `CellFace` that a running light passes: "ndLight" lies behind it, the fragments' mark "spChip" on it. */
export const LitFace = ({ click, children }: NodeProps & { click: BtnProps['click'] }): NodeRecord => (
  <node width={CELL} height={CELL}>
    <node name="ndLight" hidden>
      <Piece is="glow" width={260} height={260} />
      <Piece is="cell-6" width={136} height={136} />
    </node>
    <CellFace click={click}>
      <Piece name="spChip" is="mark-shard" x={-33} y={-33} hidden />
      {children}
    </CellFace>
  </node>
)
