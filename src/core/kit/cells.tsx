import type { NodeProps, NodeRecord } from '#engine'
import { color } from '../../skin/look'
import { looks } from '../component/sprite_list'
import { type BtnProps, pressable } from './buttons'
import { List, type ListProps } from './list'
import { Panel, Piece, painted } from './pieces'
import { Txt, type TxtProps } from './texts'

/** Width and height of a cell. */
export const CELL = 104
/** Room around the cells of a grid. */
const PAD = 20

const FRAMES = [0, 1, 2, 3, 4, 5, 6, 7].map((quality) => `skin/cell-${quality}`)

/** The frame of a cell; the `index` of its `SpriteList` is a quality, 0 for an empty cell. */
export const CellFrame = (props: NodeProps): NodeRecord => (
  <sprite width={CELL} height={CELL} {...props} use={looks(...FRAMES)} />
)

interface CellFaceProps extends NodeProps {
  /** A method of the layout's class that hears taps; without one the cell takes none. */
  click?: BtnProps['click']
}

/** The face of every small cell: a picture "spItem" in the frame "kzvBg" of its quality, and the count "txtCount". */
export function CellFace({ click, children, ...props }: CellFaceProps): NodeRecord {
  return (
    <node width={CELL} height={CELL} {...props} use={click ? pressable(click) : []}>
      <CellFrame name="kzvBg" />
      <sprite name="spItem" y={4} width={80} height={80} />
      {children}
      <Txt name="txtCount" as="count" dark anchor={[1, 0.5]} x={CELL / 2 - 7} y={-35} />
      <node name="ndAglin" />
    </node>
  )
}

/** Width of a cell with a name, and height of the name. */
export const NAMED_CELL = 126
export const CELL_NAME = 56

/** The same with the name "txtName", of up to two lines, below it. */
export function NamedFace({
  click,
  dark = false,
  children,
  ...props
}: CellFaceProps & { dark?: boolean }): NodeRecord {
  return (
    <node width={NAMED_CELL} height={CELL + CELL_NAME} {...props}>
      <CellFace click={click} y={CELL_NAME / 2}>
        {children}
      </CellFace>
      <CellName dark={dark} y={-CELL / 2} />
    </node>
  )
}

/** The name below a cell. */
export const CellName = (props: Omit<TxtProps, 'text'>): NodeRecord => (
  <Txt
    name="txtName"
    as="note"
    width={NAMED_CELL}
    height={CELL_NAME}
    align="center"
    overflow="shrink"
    {...props}
  />
)

/** An item by its id and count. Its name leads to the `common_itemicon_unit`, which shows what `setData` gets. */
export const ItemCell = (props: NodeProps): NodeRecord => <prefab {...props} is="common_itemicon_unit" />

const MARKS = { received: 'tick', locked: 'lock' } as const

/** Lies over a cell that was received or is still locked: `<ItemCell><CellMark name="ndGot" is="received" hidden /></ItemCell>`. */
export const CellMark = ({ is, ...props }: NodeProps & { is: keyof typeof MARKS }): NodeRecord => (
  <node width={CELL} height={CELL} {...props}>
    <CellShade />
    <Piece is={MARKS[is]} />
  </node>
)

/** Darkens a cell. */
export const CellShade = (props: NodeProps): NodeRecord => (
  <Piece {...props} is="cell-1" color={color.ink} opacity={120} />
)

/** Says of a cell that it is the chosen one. */
export const CellChosen = (props: NodeProps): NodeRecord => (
  <Piece x={36} y={36} scale={0.8} {...props} is="tick" />
)

interface CellGridProps extends Omit<ListProps, 'cell' | 'width'> {
  cell?: ListProps['cell']
}

/**
 * A list of cells in a well, five in a row unless set. It has a height, or is held by edges, or grows with its
 * entries up to `maxLength`. Held on both sides, it has as many cells in a row as fit, and they grow to fill it.
 * Its name leads to the list.
 */
export function CellGrid({
  name,
  columns,
  cell = 'common_itemicon_unit',
  gap = 12,
  maxLength,
  empty,
  emptyIcon,
  ...place
}: CellGridProps): NodeRecord {
  const grow = !maxLength && (place.cover || (place.left !== undefined && place.right !== undefined))
  const width = (columns || 5) * (CELL + gap) - gap
  const list = { name, cell, columns: columns ?? (grow ? 0 : 5), gap, grow, empty, emptyIcon }
  if (maxLength)
    return (
      <Panel {...place} is="inset" padding={PAD}>
        <List {...list} width={width} height={CELL} maxLength={maxLength} />
      </Panel>
    )
  return (
    <node {...place} width={width + 2 * PAD} use={painted('inset')}>
      <List {...list} left={PAD} right={PAD} top={PAD} bottom={PAD} />
    </node>
  )
}
