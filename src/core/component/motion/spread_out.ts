import { BaseAnim } from './base_anim'

/** Grows again and again while it appears and fades. */
export class spread_out extends BaseAnim {
  /** Periods a second. */
  spreadSpeed = 1
  minScale = 1
  maxScale = 1
  minOpacity = 0
  private opacity = 255

  override onLoad(): void {
    this.opacity = this.node.opacity
    if (this.minScale !== this.maxScale && this.spreadSpeed > 0) this.initGroup(this.spreadSpeed)
  }

  protected override show(phase: number): void {
    const scale = this.minScale + (this.maxScale - this.minScale) * phase
    this.node.setScale(scale, scale)
    const share = phase < 0.5 ? 2 * phase : 2 - 2 * phase
    this.node.opacity = this.minOpacity + share * (this.opacity - this.minOpacity)
  }
}
