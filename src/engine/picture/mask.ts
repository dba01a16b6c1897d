import { defineElement, nodeRecord } from '../build/elements'
import { registerKind } from '../build/kinds'
import { rectHolds, type Vec2 } from '../geometry'
import { Change } from '../scene/changes'
import { Component } from '../scene/component'
import { Drawing } from './drawing'
import type { Patch } from './patch'

/** Cuts off what its node and all below it show outside the node's rectangle, or outside what is drawn into the mask. */
export class Mask extends Component {
  #drawing: Drawing | undefined
  #inverted = false

  /** What is drawn here, in any colour, takes the place of the rectangle. */
  get drawing(): Drawing {
    this.#drawing ??= new Drawing(() => this.node?.mark(Change.look))
    return this.#drawing
  }

  /** The drawn shape; nothing for the rectangle. */
  get shape(): Drawing | undefined {
    return this.#drawing
  }

  /** Shows only what lies outside. */
  get inverted(): boolean {
    return this.#inverted
  }
  set inverted(inverted: boolean) {
    if (inverted === this.#inverted) return
    this.#inverted = inverted
    this.node?.mark(Change.look)
  }

  /** Whether the mask lets that world point be seen. */
  holds(point: Vec2): boolean {
    const own = this.node.fromWorld(point)
    return (this.shape?.holds(own) ?? rectHolds(this.node.box, own)) !== this.inverted
  }

  override onEnable(): void {
    this.node.clip = this
  }
  override onDisable(): void {
    this.node.clip = undefined
  }
}

declare module '../build/record' {
  interface ComponentRecords {
    mask: { i?: boolean; drawn?: readonly Patch[] | undefined }
  }
}

registerKind('mask', {
  type: Mask,
  fill(mask, { i, drawn }) {
    mask.inverted = Boolean(i)
    if (drawn) mask.drawing.patches.push(...drawn)
  },
  describe: (mask) => ({ i: mask.inverted, drawn: mask.shape?.patches }),
})

declare module '../build/elements' {
  interface Elements {
    /** Cuts off what stands in it and reaches over its edges. */
    mask: NodeProps & { inverted?: boolean }
  }
}

defineElement('mask', ({ inverted, ...props }) =>
  nodeRecord(props, inverted ? { type: 'mask', i: true } : { type: 'mask' }),
)
