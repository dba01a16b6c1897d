import { PrizeList, PrizePop } from '../prize_list'
import { poolOf, prizesOf } from '../treasure'

export const layout = <PrizePop />

/** What the beast draw's pool holds. */
export class limitActivities_limitTimeGodBeast_look_pop extends PrizeList {
  private pool = 0

  override initData(pool = 0): void {
    this.pool = pool
  }

  override initWidget(): void {
    this.showPrizes(prizesOf(poolOf(this.pool)))
  }
}
