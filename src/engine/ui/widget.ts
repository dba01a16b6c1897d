import { registerKind } from '../build/kinds'
import { Component } from '../scene/component'
import type { Node } from '../scene/node'
import { arrangeLater } from './arrange'
import { settings } from './settings'

/** A distance in pixels, or as a share of the parent's size. */
export type Edge = number | `${number}%`

/** When a widget puts its node back in place. */
export const AlignMode = {
  once: 0,
  /** When the parent or the node itself has another size. */
  resize: 1,
  /** Also when the node was moved. */
  always: 2,
} as const

/** Where a node stands in its parent. Opposite edges together set its size. */
export interface Edges {
  left?: Edge | undefined
  right?: Edge | undefined
  top?: Edge | undefined
  bottom?: Edge | undefined
  /** To the right of the parent's middle. */
  centerX?: Edge | undefined
  /** Above the parent's middle. */
  centerY?: Edge | undefined
}

export interface Widget extends Edges {
  alignMode: number
}

/** Holds its node at edges or the middle of its parent. Disabled, it leaves the node where code puts it. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: `settings` makes these fields
export class Widget extends Component {
  #parent: Node | null = null
  #moving = false
  #placed = false
  readonly #resized = () => {
    if (!this.#moving && this.alignMode !== AlignMode.once) arrangeLater(this)
  }
  readonly #moved = () => {
    if (!this.#moving && this.alignMode === AlignMode.always) arrangeLater(this)
  }

  override onEnable(): void {
    const { node } = this
    this.#parent = node.parent
    this.#parent?.on('size', this.#resized)
    this.#parent?.on('anchor', this.#resized)
    node.on('size', this.#resized)
    node.on('anchor', this.#resized)
    node.on('scale', this.#resized)
    node.on('position', this.#moved)
    if (this.alignMode === AlignMode.once && this.#placed) return
    this.updateAlignment()
    // The parent may still get its size in this frame.
    if (this.alignMode === AlignMode.once) arrangeLater(this)
  }

  override onDisable(): void {
    const { node } = this
    this.#parent?.off('size', this.#resized)
    this.#parent?.off('anchor', this.#resized)
    node.off('size', this.#resized)
    node.off('anchor', this.#resized)
    node.off('scale', this.#resized)
    node.off('position', this.#moved)
  }

  arrange(): void {
    if (!this.enabledInHierarchy) return
    this.updateAlignment()
    this.#placed = true
  }

  /** Puts the node in place now. */
  updateAlignment(): void {
    const { node, left, right, top, bottom, centerX, centerY } = this
    const { parent } = node
    if (!parent) return
    const { x, y, width, height } = parent.box
    const across = span(x, width, left, right, centerX, node.width, node.scaleX, node.anchorX)
    const up = span(y, height, bottom, top, centerY, node.height, node.scaleY, node.anchorY)
    this.#moving = true
    try {
      node.setSize(across?.size ?? node.width, up?.size ?? node.height)
      node.setPosition(across?.at ?? node.x, up?.at ?? node.y)
    } finally {
      this.#moving = false
    }
  }
}

settings(
  Widget,
  {
    left: undefined,
    right: undefined,
    top: undefined,
    bottom: undefined,
    centerX: undefined,
    centerY: undefined,
    alignMode: AlignMode.always,
  },
  (widget) => widget.enabledInHierarchy && arrangeLater(widget),
)

/** Position and size along one axis; nothing when no edge holds the node there. */
function span(
  start: number,
  length: number,
  low: Edge | undefined,
  high: Edge | undefined,
  middle: Edge | undefined,
  size: number,
  scale: number,
  anchor: number,
): { at: number; size: number } | undefined {
  const pixels = (edge: Edge) => (typeof edge === 'number' ? edge : (Number.parseFloat(edge) / 100) * length)
  const stretched = low !== undefined && high !== undefined
  const shown = stretched ? Math.max(0, length - pixels(low) - pixels(high)) : size * Math.abs(scale)
  const before = shown * (scale < 0 ? 1 - anchor : anchor)
  const own = stretched && scale !== 0 ? shown / Math.abs(scale) : size
  if (low !== undefined) return { at: start + pixels(low) + before, size: own }
  if (high !== undefined) return { at: start + length - pixels(high) - shown + before, size: own }
  if (middle !== undefined) return { at: start + (length - shown) / 2 + pixels(middle) + before, size: own }
  return undefined
}

/** Whether the node is held there, the distance, and whether that is in pixels and not a share. */
type Side = readonly [align: number, distance: number, absolute: number]

declare module '../build/record' {
  interface ComponentRecords {
    widget: WidgetRecord
  }
}

export interface WidgetRecord {
  t?: Side
  l?: Side
  r?: Side
  b?: Side
  v?: Side
  h?: Side
  /** Align mode; `always` unless set. */
  a?: number
}

const SIDES = { t: 'top', l: 'left', r: 'right', b: 'bottom', v: 'centerY', h: 'centerX' } as const

/** The record of a widget that holds the given edges; nothing when there are none. */
export function edgesRecord(edges: Edges, alignMode: number): WidgetRecord | undefined {
  const record: WidgetRecord = { a: alignMode }
  for (const side of Object.keys(SIDES) as (keyof typeof SIDES)[]) {
    const edge = edges[SIDES[side]]
    if (edge === undefined) continue
    record[side] = typeof edge === 'number' ? [1, edge, 1] : [1, Number.parseFloat(edge) / 100, 0]
  }
  return Object.keys(record).length > 1 ? record : undefined
}

registerKind('widget', {
  type: Widget,
  fill(widget, record) {
    for (const side of Object.keys(SIDES) as (keyof typeof SIDES)[]) {
      const [align, distance, absolute] = record[side] ?? [0, 0, 0]
      widget[SIDES[side]] = !align ? undefined : absolute ? distance : `${distance * 100}%`
    }
    widget.alignMode = record.a ?? AlignMode.always
  },
  describe: (widget) => edgesRecord(widget, widget.alignMode) ?? { a: widget.alignMode },
})
