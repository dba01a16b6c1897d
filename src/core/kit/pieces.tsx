import { type ComponentRecord, type LineProps, type NodeProps, type NodeRecord, SizeMode } from '#engine'
import { skinAtlas } from '../../skin/atlas'
import type { PieceName } from '../../skin/piece'

/** A piece of the skin that fills a node, whatever its size. */
export const painted = (piece: PieceName): ComponentRecord => ({
  type: 'sprite',
  m: SizeMode.custom,
  img: `skin/${piece}`,
})

/** A piece of the skin in its natural size, or in the size given. */
export function Piece({ is, ...props }: NodeProps & { is: PieceName }): NodeRecord {
  const { width, height } = skinAtlas.getSpriteFrame(is)!.size
  return <node width={width} height={height} {...props} use={[painted(is), ...[props.use ?? []].flat()]} />
}

/** A column on a piece of the skin, such as a card or an inset; it grows with what it holds. */
export function Panel({ is, ...props }: LineProps & { is: PieceName }): NodeRecord {
  return <column {...props} use={[painted(is), ...[props.use ?? []].flat()]} />
}

/** A row of a list: the same beside each other. */
export function Strip({ is, ...props }: LineProps & { is: PieceName }): NodeRecord {
  return <row {...props} use={[painted(is), ...[props.use ?? []].flat()]} />
}
