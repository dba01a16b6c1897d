import type { Ending } from '../../core/component/pending'
import type { Amount } from '../../core/kit'
import type { Activity } from '../../protocol'
import { zqx } from '../../zqx'
import { BIG_PRIZE, second } from './editions'
import { PumpkinCard, pumpkinCardLayout } from './pumpkin_card'

export const layout = pumpkinCardLayout

const lockCards = (bool: boolean) => zqx.NewStore.triggerDesignListener('pumpkin_2_lastAni_end', { bool })

/** A card of the second edition, in which one card turns at a time. */
export class pumpkin_2_item_unit extends PumpkinCard {
  protected readonly edition = second
  private cardsLocked = false

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(({ bool }) => (this.cardsLocked = bool), 'pumpkin_2_lastAni_end')
    this.addStateLister(() => (this.moving = false), 'pumpkin_startAni_end')
    this.addStateLister((answer) => this.hear(answer), 'MsgUpdateMonkeyPumpkin2RwdListRsp')
  }

  /** It waits for the whole deal. */
  protected override arrived(): void {}

  protected override get locked(): boolean {
    return super.locked || this.cardsLocked
  }

  protected override ask(): void {
    lockCards(true)
    super.ask()
  }

  protected override askingEnded(how: Ending): void {
    super.askingEnded(how)
    if (how !== 'answered') lockCards(false)
  }

  private hear({ num, rwd }: Activity.MsgUpdateMonkeyPumpkin2RwdListRsp): void {
    if (num !== this.position || (this.faceUp && !this.waiting)) return
    const prize = second.level().prizes[num - 1]
    if (prize) this.reveal(prize, rwd === BIG_PRIZE)
    else this.askingEnded('refused')
  }

  protected override reveal(prize: Amount, isBig: boolean, late = false): void {
    this.waiting = false
    lockCards(true)
    this.turn(prize, undefined, () => {
      lockCards(false)
      // Else the server has told.
      if (late) zqx.ViewMgr.showGetItemTips([prize])
      this.tellSpent()
      if (isBig) zqx.NewStore.triggerDesignListener('pumpkin_btnIsAward')
    })
  }

  override know(...news: Parameters<PumpkinCard['know']>): void {
    const { turning } = this
    super.know(...news)
    if (!turning || this.turning) return
    // A new level has cut its turn-over off.
    this.tellTurning(false)
    lockCards(false)
  }

  protected override turn(prize: Amount, halfway?: () => void, ended?: () => void): void {
    this.tellTurning(true)
    super.turn(prize, halfway, () => {
      this.tellTurning(false)
      ended?.()
    })
  }

  private tellTurning(bool: boolean): void {
    zqx.NewStore.triggerDesignListener('pumpkin_2_updateAniState', { bool, index: this.position })
  }
}
