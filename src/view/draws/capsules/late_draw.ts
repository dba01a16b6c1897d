import { BaseComponent } from '../../../core/component/base_component'
import type { BaseType } from '../../../protocol'
import { zqx } from '../../../zqx'
import { revealRewards } from '../draw_lock'

/** Presents what was drawn to a player who left the machine before the answer. */
export class LateDraw extends BaseComponent {
  awaited = false

  override initWidget(): void {
    this.addStateLister(({ rwdList }) => this.show(rwdList), 'MsgDrawInfoRsp')
    this.addStateLister(({ rwdList }) => this.show(rwdList), 'MsgSeniorDrawInfoRsp')
  }

  private show(rewards: readonly BaseType.RewardData[]): void {
    if (!this.awaited || !rewards.length) return
    this.awaited = false
    // Back at a machine it comes out there.
    if (!zqx.ViewMgr.isUIShow('gashapon_next_sys')) revealRewards(rewards)
  }
}
