import { registerClass } from '#engine'
import { normal_city } from './normal_city'

/** The fields: whoever has nothing to do strolls about. */
export class ye_wai extends normal_city {
  override _autoRun = true

  /** Nobody hears of steps that lead nowhere. */
  override _updateMainRolePos(): void {}

  override update(dt: number): void {
    super.update(dt)
    if (!this.mainRole || !this._autoRunCd || this.mainRole._stateMachine.state !== 'F') return
    this._autoRunCd = Math.max(0, this._autoRunCd - dt)
    if (!this._autoRunCd) this.mainRole._autoRun = true
  }
}

registerClass(ye_wai)
