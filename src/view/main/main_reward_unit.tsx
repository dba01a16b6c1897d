import { text } from '../../mgrs/code_base/say'
import type { RewardTip } from '../../mgrs/view_mgr/tips'
import { FloatingTips, inColor, tipsLayout } from './floating_tips'
import { main_rwd_unit, SPENT } from './main_rwd_unit'

export const layout = tipsLayout

/** Items with a text that float up. */
export class main_reward_unit extends FloatingTips {
  setString({ id, string }: RewardTip, color?: string, label?: string): void {
    this.add(() => {
      const consumed = label === text(SPENT)
      const line = main_rwd_unit.make(consumed)
      line.show(id, inColor(string, color), consumed, label)
      return line.node
    })
  }
}
