import { instantiate } from '#engine'
import { text } from '../../mgrs/code_base/say'
import type { RewardTip } from '../../mgrs/view_mgr/tips'
import { FloatingTips, inColor, tipsLayout } from './floating_tips'
import { layout as line, main_rwd_unit } from './main_rwd_unit'

export const layout = tipsLayout

const tip = { name: 'main_rwd_unit', layout: line, type: main_rwd_unit }

/** Items with a text that float up. */
export class main_reward_unit extends FloatingTips {
  setString({ id, string }: RewardTip, color?: string, label = text(1001112)): void {
    this.add(() => {
      const node = instantiate(tip)
      node.getComponent(main_rwd_unit)!.show(id, inColor(string, color), label)
      return node
    })
  }
}
