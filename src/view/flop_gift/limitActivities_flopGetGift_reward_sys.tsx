import { PrizeList, PrizePop } from '../draws'
import { board, flopRows, POOL_ROW } from './flop_gift'

export const layout = <PrizePop />

/** What the cards of this board can hold. */
export class limitActivities_flopGetGift_reward_sys extends PrizeList {
  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    const pool = flopRows(POOL_ROW).filter(({ cond }) => Number(cond[1]) === board().poolNum)
    this.showPrizes(pool.flatMap(({ reward }) => reward))
  }
}
