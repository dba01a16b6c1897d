import { Pending } from '../../core/component/pending'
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
  private readonly asking = new Pending(this, [], (how) => {
    if (how === 'refused') this.waiting = false
    if (how !== 'answered') lockCards(false)
  })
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
    this.asking.begin()
    lockCards(true)
    super.ask()
  }

  private hear({ num, rwd }: Activity.MsgUpdateMonkeyPumpkin2RwdListRsp): void {
    if (num !== this.position || (this.faceUp && !this.waiting)) return
    const prize = second.level().prizes[num - 1]
    this.waiting = false
    this.asking.end(prize ? 'answered' : 'refused')
    if (!prize) return
    this.turn(prize, undefined, () => {
      lockCards(false)
      this.tellSpent()
      if (rwd === BIG_PRIZE) zqx.NewStore.triggerDesignListener('pumpkin_btnIsAward')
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
