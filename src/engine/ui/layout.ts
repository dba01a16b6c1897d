import { registerKind } from '../build/kinds'
import { Component } from '../scene/component'
import type { Node } from '../scene/node'
import { arrangeLater } from './arrange'
import { settings } from './settings'

export const LayoutType = { none: 0, horizontal: 1, vertical: 2, grid: 3 } as const

/** What a layout makes fit: nothing, its own node to the children, or the children to its node. */
export const ResizeMode = { none: 0, container: 1, children: 2 } as const

export const Axis = { horizontal: 0, vertical: 1 } as const
export const HorizontalDirection = { leftToRight: 0, rightToLeft: 1 } as const
export const VerticalDirection = { topToBottom: 0, bottomToTop: 1 } as const

/** Where a row's or column's children stand across it. */
export const Align = {
  /** Where they are. */
  free: 0,
  /** At the left or the top. */
  start: 1,
  center: 2,
  /** At the right or the bottom. */
  end: 3,
  /** From edge to edge. */
  stretch: 4,
} as const

const defaults = {
  type: LayoutType.none as number,
  resizeMode: ResizeMode.container as number,
  /** Of a grid: whether it fills rows or columns first. */
  startAxis: Axis.horizontal as number,
  horizontalDirection: HorizontalDirection.leftToRight as number,
  verticalDirection: VerticalDirection.topToBottom as number,
  spacingX: 0,
  spacingY: 0,
  paddingLeft: 0,
  paddingRight: 0,
  paddingTop: 0,
  paddingBottom: 0,
  /** Size that a grid gives its children when it resizes them. */
  cellWidth: 0,
  cellHeight: 0,
  /** Of a grid: children in a line; 0 for as many as fit. */
  perLine: 0,
  align: Align.free as number,
  /** The node takes this size from the children, whatever the resize mode. */
  fitsWidth: false,
  fitsHeight: false,
}

type LayoutSettings = typeof defaults
export interface Layout extends LayoutSettings {}

const X = {
  at: 'x',
  size: 'width',
  scale: 'scaleX',
  anchor: 'anchorX',
  gap: 'spacingX',
  low: 'paddingLeft',
  high: 'paddingRight',
  fits: 'fitsWidth',
} as const
const Y = {
  at: 'y',
  size: 'height',
  scale: 'scaleY',
  anchor: 'anchorY',
  gap: 'spacingY',
  low: 'paddingBottom',
  high: 'paddingTop',
  fits: 'fitsHeight',
} as const

type Direction = typeof X | typeof Y

interface Line {
  readonly nodes: Node[]
  length: number
  thickness: number
}

/** Lines up the active children of its node in draw order, whenever one of them or a setting changes. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: `settings` makes these fields
export class Layout extends Component {
  #working = false
  readonly #resized = () => this.childrenChanged()

  override onEnable(): void {
    this.node.arranger = this
    this.node.on('size', this.#resized)
    this.node.on('anchor', this.#resized)
    arrangeLater(this)
  }

  override onDisable(): void {
    if (this.node.arranger === this) this.node.arranger = undefined
    this.node.off('size', this.#resized)
    this.node.off('anchor', this.#resized)
  }

  childrenChanged(): void {
    if (!this.#working) arrangeLater(this)
  }

  arrange(): void {
    if (this.enabledInHierarchy) this.updateLayout()
  }

  /** Lines them up now. */
  updateLayout(): void {
    if (this.type === LayoutType.none) return
    this.#working = true
    try {
      const lines = this.#lines()
      this.#resizeNode(lines)
      this.#place(lines)
    } finally {
      this.#working = false
    }
  }

  /** The axis that a line runs along, and the one across. */
  get #axes(): readonly [Direction, Direction] {
    const horizontal =
      this.type === LayoutType.grid ? this.startAxis === Axis.horizontal : this.type === LayoutType.horizontal
    return horizontal ? [X, Y] : [Y, X]
  }

  #room(axis: Direction): number {
    return this.node[axis.size] - this[axis.low] - this[axis.high]
  }

  #lines(): Line[] {
    const [along, across] = this.#axes
    const children = this.node.children.filter((child) => child.active)
    if (this.resizeMode === ResizeMode.children) this.#resize(children)
    const grid = this.type === LayoutType.grid
    const room = this.#room(along)
    const gap = this[along.gap]
    const lines: Line[] = []
    let line: Line | undefined
    for (const child of children) {
      const length = shown(child, along)
      const full =
        grid &&
        line &&
        (this.perLine ? line.nodes.length === this.perLine : line.length + gap + length > room)
      if (!line || full) {
        line = { nodes: [], length: -gap, thickness: 0 }
        lines.push(line)
      }
      line.nodes.push(child)
      line.length += gap + length
      line.thickness = Math.max(line.thickness, shown(child, across))
    }
    return lines
  }

  /** The children of a grid get the cell size, those of a row or column equal shares of it. */
  #resize(children: readonly Node[]): void {
    const [along] = this.#axes
    const share = (this.#room(along) + this[along.gap]) / children.length - this[along.gap]
    for (const child of children) {
      if (this.type !== LayoutType.grid) child[along.size] = share / (Math.abs(child[along.scale]) || 1)
      else child.setSize(this.cellWidth || child.width, this.cellHeight || child.height)
    }
  }

  /** In container mode a row or column takes its length from the children, a grid the sum of its lines. */
  #resizeNode(lines: readonly Line[]): void {
    const [along, across] = this.#axes
    const fits = this.resizeMode === ResizeMode.container
    const grid = this.type === LayoutType.grid
    const size = this.node.size
    if ((fits && !grid) || this[along.fits]) {
      size[along.size] = Math.max(0, ...lines.map((line) => line.length)) + this[along.low] + this[along.high]
    }
    if ((fits && grid) || this[across.fits]) {
      const gaps = Math.max(0, lines.length - 1) * this[across.gap]
      size[across.size] =
        lines.reduce((sum, line) => sum + line.thickness, gaps) + this[across.low] + this[across.high]
    }
    this.node.size = size
  }

  #place(lines: readonly Line[]): void {
    const [along, across] = this.#axes
    const grid = this.type === LayoutType.grid
    let lineAt = 0
    for (const line of lines) {
      const thickness = grid ? line.thickness : this.#room(across)
      let at = 0
      for (const child of line.nodes) {
        this.#put(child, along, at)
        at += shown(child, along) + this[along.gap]
        if (this.align === Align.free && !grid) continue
        if (this.align === Align.stretch)
          child[across.size] = thickness / (Math.abs(child[across.scale]) || 1)
        const free = thickness - shown(child, across)
        const share = this.align === Align.center ? 0.5 : this.align === Align.end ? 1 : 0
        this.#put(child, across, lineAt + free * share)
      }
      lineAt += thickness + this[across.gap]
    }
  }

  /** `distance`: from the edge where the layout begins to the child's. */
  #put(child: Node, axis: Direction, distance: number): void {
    const { node } = this
    const size = shown(child, axis)
    const fromLow =
      axis === X
        ? this.horizontalDirection === HorizontalDirection.leftToRight
        : this.verticalDirection === VerticalDirection.bottomToTop
    const low = fromLow ? this[axis.low] + distance : node[axis.size] - this[axis.high] - distance - size
    const anchor = child[axis.scale] < 0 ? 1 - child[axis.anchor] : child[axis.anchor]
    child[axis.at] = low - node[axis.anchor] * node[axis.size] + anchor * size
  }
}

function shown(node: Node, axis: Direction): number {
  return node[axis.size] * Math.abs(node[axis.scale])
}

settings(Layout, defaults, (layout) => layout.enabledInHierarchy && arrangeLater(layout))

declare module '../build/record' {
  interface ComponentRecords {
    layout: LayoutRecord
  }
}

export interface LayoutRecord {
  /** Spacing. */
  x?: number
  y?: number
  /** Paddings: top, left, right, bottom. */
  t?: number
  l?: number
  r?: number
  b?: number
  /** Vertical and horizontal direction. */
  v?: number
  h?: number
  /** Layout type. */
  tm?: number
  /** Resize mode; `container` unless set. */
  sm?: number
  axis?: number
  cellw?: number
  cellh?: number

  perLine?: number
  align?: number
  fitsWidth?: boolean
  fitsHeight?: boolean
}

const FIELDS = {
  x: 'spacingX',
  y: 'spacingY',
  t: 'paddingTop',
  l: 'paddingLeft',
  r: 'paddingRight',
  b: 'paddingBottom',
  v: 'verticalDirection',
  h: 'horizontalDirection',
  tm: 'type',
  sm: 'resizeMode',
  axis: 'startAxis',
  cellw: 'cellWidth',
  cellh: 'cellHeight',
  perLine: 'perLine',
  align: 'align',
} as const

export function fillLayout(layout: Layout, record: LayoutRecord): void {
  for (const field of Object.keys(FIELDS) as (keyof typeof FIELDS)[]) {
    layout[FIELDS[field]] = record[field] ?? defaults[FIELDS[field]]
  }
  layout.fitsWidth = record.fitsWidth ?? false
  layout.fitsHeight = record.fitsHeight ?? false
}

registerKind('layout', {
  type: Layout,
  fill: fillLayout,
  describe(layout) {
    const { fitsWidth, fitsHeight } = layout
    const record: LayoutRecord = { fitsWidth, fitsHeight }
    for (const field of Object.keys(FIELDS) as (keyof typeof FIELDS)[]) record[field] = layout[FIELDS[field]]
    return record
  },
})
