import { Animation, type Batch, Component, Label, type Node, RichText, Skeleton } from '#engine'

const [ANIMATIONS, LABELS, RICH_TEXTS] = [0, 1, 2]

/**
 * Has the animations, labels and rich texts below its node drawn after all the rest, in that order. They stay in
 * their nodes and under their masks; what lies below another batcher is left to that one.
 */
export class RenderBatchLayerParent extends Component implements Batch {
  renderBatch = true
  private readonly kinds = { anim: true, label: true, richtext: true }

  override onEnable(): void {
    this.node.batch = this
  }
  override onDisable(): void {
    this.node.batch = undefined
  }

  get animBatch(): boolean {
    return this.kinds.anim
  }
  set animBatch(on: boolean) {
    this.lift('anim', on)
  }
  get labelBatch(): boolean {
    return this.kinds.label
  }
  set labelBatch(on: boolean) {
    this.lift('label', on)
  }
  get richtextBatch(): boolean {
    return this.kinds.richtext
  }
  set richtextBatch(on: boolean) {
    this.lift('richtext', on)
  }

  layerOf(node: Node): number | undefined {
    const { anim, label, richtext } = this.kinds
    if (!this.renderBatch) return undefined
    if (anim && (node.getComponent(Animation) || node.getComponent(Skeleton))) return ANIMATIONS
    if (richtext && node.getComponent(RichText)) return RICH_TEXTS
    return label && node.getComponent(Label) ? LABELS : undefined
  }

  private lift(kind: keyof typeof this.kinds, on: boolean): void {
    this.kinds[kind] = on
    this.renderBatch = Object.values(this.kinds).includes(true)
  }
}
