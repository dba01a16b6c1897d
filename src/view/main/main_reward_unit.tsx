import type { RewardTip } from '../../mgrs/view_mgr/tips'
import { FloatingTips, inColor, tipsLayout } from './floating_tips'
import { main_rwd_unit } from './main_rwd_unit'

export const layout = tipsLayout

/** Items with a text, told in passing. */
export class main_reward_unit extends FloatingTips {
  setString({ id, string }: RewardTip, color?: string, label?: string): void {
    this.add((look) => {
      const line = main_rwd_unit.make(look)
      line.show(id, inColor(string, color), label)
      return line.node
    })
  }
}
