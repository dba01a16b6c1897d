import { Component } from '#engine'
import { zqx } from '../../../zqx'
import { pass } from '../anim_mgr'

/** The base of motions that repeat by a phase from 0 to 1, alone or in step with others. */
export abstract class BaseAnim extends Component {
  /** All of one group share a clock; 0 has its own. */
  group = 0
  /** How far it runs ahead of its group. */
  timeOffset = 0
  private phase = 0
  private pace = 0

  protected abstract show(phase: number): void

  protected initGroup(speed: number): void {
    this.pace = speed
    if (this.grouped) zqx.AnimMgr.addAnim(this.group, speed)
  }

  override update(dt: number): void {
    if (!this.pace) return
    if (this.grouped) {
      const phase = zqx.AnimMgr.now(this.group) + Math.max(0, this.timeOffset)
      this.phase = phase > 1 ? phase % 1 : phase
    } else this.phase = pass(this.phase, this.pace, dt)
    this.show(this.phase)
  }

  override onDestroy(): void {
    if (this.grouped) zqx.AnimMgr.delAnim(this.group)
  }

  private get grouped(): boolean {
    return this.group > 0 && this.pace > 0
  }
}
