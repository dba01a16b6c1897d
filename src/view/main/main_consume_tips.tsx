import { main_reward_tips } from './main_reward_tips'

export { layout } from './main_reward_tips'

/** The same for what was spent. */
export class main_consume_tips extends main_reward_tips {
  protected override readonly _isConsume = true
}
