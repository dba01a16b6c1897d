import { BaseAnim } from './base_anim'

/** Swells and shrinks as if it breathed, half as much upwards as across. */
export class man_breathe extends BaseAnim {
  /** Breaths a second. */
  speed = 1
  maxScale = 2
  private scaleX = 1
  private scaleY = 1

  override onLoad(): void {
    this.scaleX = this.node.scaleX
    this.scaleY = this.node.scaleY
    this.initGroup(this.speed)
  }

  protected override show(phase: number): void {
    const share = phase < 0.5 ? 2 * phase : 2 - 2 * phase
    const { scaleX, scaleY, maxScale } = this
    this.node.setScale(scaleX + share * (maxScale - scaleX), scaleY + (share * (maxScale - scaleY)) / 2)
  }
}
