import { defineElement, type NodeProps, nodeRecord } from '../build/elements'
import type { NodeRecord } from '../build/record'
import { Align, HorizontalDirection, LayoutType, ResizeMode, VerticalDirection } from './layout'

type Padding = number | { left?: number; right?: number; top?: number; bottom?: number }

/** A row or column is as long and as thick as its children, unless its size is set or held by edges. */
export interface LineProps extends NodeProps {
  gap?: number
  padding?: Padding
  /** Across the line; in the middle unless set, `free` to place them by hand. */
  align?: keyof typeof Align
  /** From right to left, or from the bottom up. */
  reverse?: boolean
  /** The children share its length equally. */
  share?: boolean
}

export interface GridProps extends NodeProps {
  /** As many as fit unless set. */
  columns?: number
  gap?: number | readonly [x: number, y: number]
  padding?: Padding
}

declare module '../build/elements' {
  interface Elements {
    row: LineProps
    column: LineProps
    grid: GridProps
  }
}

function paddings(padding: Padding = 0) {
  const each = typeof padding === 'number' ? undefined : padding
  const all = typeof padding === 'number' ? padding : 0
  return { t: each?.top ?? all, l: each?.left ?? all, r: each?.right ?? all, b: each?.bottom ?? all }
}

const hasWidth = ({ width, cover, left, right }: NodeProps) =>
  width !== undefined || cover || (left !== undefined && right !== undefined)
const hasHeight = ({ height, cover, top, bottom }: NodeProps) =>
  height !== undefined || cover || (top !== undefined && bottom !== undefined)

function line(props: LineProps, type: number): NodeRecord {
  const { gap = 0, padding, align = 'center', reverse, share } = props
  return nodeRecord(props, {
    type: 'layout',
    tm: type,
    sm: share ? ResizeMode.children : ResizeMode.none,
    fitsWidth: !hasWidth(props),
    fitsHeight: !hasHeight(props),
    x: gap,
    y: gap,
    ...paddings(padding),
    h: reverse && type === LayoutType.horizontal ? HorizontalDirection.rightToLeft : 0,
    v: reverse && type === LayoutType.vertical ? VerticalDirection.bottomToTop : 0,
    align: Align[align],
  })
}

defineElement('row', (props) => line(props, LayoutType.horizontal))
defineElement('column', (props) => line(props, LayoutType.vertical))
defineElement('grid', (props) => {
  const { columns = 0, gap = 0, padding } = props
  const [x, y] = typeof gap === 'number' ? [gap, gap] : gap
  return nodeRecord(props, {
    type: 'layout',
    tm: LayoutType.grid,
    sm: ResizeMode.none,
    fitsWidth: !hasWidth(props),
    fitsHeight: !hasHeight(props),
    x,
    y,
    ...paddings(padding),
    perLine: columns,
  })
})
