import { defineElement, nodeRecord } from '../build/elements'
import { registerKind } from '../build/kinds'
import { Component } from '../scene/component'

/** Shows a share of a whole: its only child reaches so far from its left edge. */
export class ProgressBar extends Component {
  #progress = 0
  readonly #resized = () => this.#show()

  /** 0 to 1. What is no number, as a share of nothing, shows as 0. */
  get progress(): number {
    return this.#progress
  }
  set progress(share: number) {
    this.#progress = share > 0 ? Math.min(1, share) : 0
    this.#show()
  }

  override onEnable(): void {
    this.node.on('size', this.#resized)
    this.node.on('anchor', this.#resized)
    this.#show()
  }
  override onDisable(): void {
    this.node.off('size', this.#resized)
    this.node.off('anchor', this.#resized)
  }

  #show(): void {
    const [bar] = this.node.children
    if (!bar) return
    const { x, width } = this.node.box
    bar.width = width * this.#progress
    bar.x = x + bar.anchorX * bar.width
  }
}

declare module '../build/record' {
  interface ComponentRecords {
    progress: { value?: number }
  }
}
declare module '../build/elements' {
  interface Elements {
    /** The room for a bar; its only child is the bar, at its full height. */
    progress: NodeProps & { value?: number }
  }
}

registerKind('progress', {
  type: ProgressBar,
  fill(bar, { value = 0 }) {
    bar.progress = value
  },
  describe: (bar) => ({ value: bar.progress }),
})

defineElement('progress', ({ value = 0, ...props }) => nodeRecord(props, { type: 'progress', value }))
