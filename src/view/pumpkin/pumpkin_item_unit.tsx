/*
 * Lets each first-edition card hear every MsgFlopCardRsp and find out whether the answer is for
 * it. A card acts only if the list holds a reward for its own position and it is still waiting;
 * then reveal ends the wait and turns it, with the tips after the turn.
 */
import type { Amount } from '../../core/kit'
import type { Activity } from '../../protocol'
import { zqx } from '../../zqx'
import { first, prizeOfRow } from './editions'
import { PumpkinCard, pumpkinCardLayout } from './pumpkin_card'

export const layout = pumpkinCardLayout

/** A card of the first edition; several may wait for their answers at once. */
export class pumpkin_item_unit extends PumpkinCard {
  protected readonly edition = first

  override initWidget(): void {
    super.initWidget()
    this.addStateLister((answer) => this.hear(answer), 'MsgFlopCardRsp')
  }

  private hear({ result, pos = this.position, isAward, posInfoList }: Activity.MsgFlopCardRsp): void {
    if (!result) this.askingEnded('refused')
    const rewardId = posInfoList.find((record) => record.pos === this.position)?.rewardId
    // For card 7, an answer with pos 3 whose list also holds 7 still turns it, but never as the
    // big prize.
    if (this.waiting && rewardId) this.reveal(prizeOfRow(rewardId), !!isAward && pos === this.position)
  }

  protected override reveal(prize: Amount, isBig: boolean): void {
    this.waiting = false
    this.turn(
      prize,
      () => isBig && zqx.NewStore.triggerDesignListener('pumpkin_btnIsAward'),
      () => {
        zqx.ViewMgr.showGetItemTips([prize])
        this.tellSpent()
      },
    )
  }
}
