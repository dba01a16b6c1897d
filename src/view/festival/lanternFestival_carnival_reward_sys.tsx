import { reward_preview_pop } from '../common/reward_preview_pop'

export { layout } from '../common/reward_preview_pop'

/** What a box of the carnival holds. */
export class lanternFestival_carnival_reward_sys extends reward_preview_pop {}
