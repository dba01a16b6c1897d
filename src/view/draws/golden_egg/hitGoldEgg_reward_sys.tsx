import { PrizeList, PrizePop } from '../prize_list'
import { eggPrizes } from './golden_egg'

export const layout = <PrizePop />

/** What the golden egg holds. */
export class hitGoldEgg_reward_sys extends PrizeList {
  override initWidget(): void {
    this.showPrizes(eggPrizes((mark) => mark !== 0))
  }
}
