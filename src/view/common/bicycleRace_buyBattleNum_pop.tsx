import { Pending } from '../../core/component/pending'
import { Btn, Buttons, Piece, Pop, Rich, Showcase } from '../../core/kit'
import { askBattle } from '../../entity/ask_battle'
import { isBoughtUp, listedPrice, tieredPrice } from '../../mgrs/code_base/counts'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import type { Sent } from '../../mgrs/requests'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

declare module '../../newStore' {
  interface DesignEvents {
    /** A bicycle race was bought, and has been asked for. */
    raceBought: Sent | undefined
    /** A fight against the cross-server boss was bought, and is asked for next. */
    bossCrossServer_startBattle: undefined
  }
}

export const layout = (
  <Pop width={576} title={['购买次数', 'Buy an attempt', '횟수 구매']}>
    <Showcase width={496}>
      <Piece is="cur-diamond" width={104} height={104} />
    </Showcase>
    <Rich name="rtQuestion" width={496} align="center" />
    <Buttons>
      <Btn text={1001020} width={232} click="clickNo" />
      <Btn text={['购买', 'Buy', '구매']} kind="gold" pays width={232} click="clickYes" />
    </Buttons>
  </Pop>
)

export const Attempt = { race: 1, crossServerBoss: 2, bountyBoss: 3 } as const

export interface AttemptOffer {
  /** One of `Attempt`. */
  type: number
  countId: number
  /** The prices: a row of `consume`, for the bounty boss one of `configvalue`. */
  consume: number
  /** The id of the text that says why the attempt would be of no use by now. */
  whyNot?(): number | undefined
}

const QUESTION = 1003010
const [TOO_POOR, ALL_LEFT, SOLD_OUT] = [1001469, 1003889, 1003404]

const AFTERWARDS: Record<number, () => void> = {
  [Attempt.race]() {
    const sent = zqx.Net.request(Proto_MAP.Bicycle.MsgRunDataReq)
    zqx.NewStore.triggerDesignListener('raceBought', sent)
  },
  [Attempt.crossServerBoss]() {
    askBattle(() => {
      zqx.NewStore.triggerDesignListener('bossCrossServer_startBattle')
      return zqx.Net.request(Proto_MAP.CrossBoss.MsgBattleBossReq)
    })
  },
}

/** Sells one more attempt of the day, and starts what it was bought for. */
export class bicycleRace_buyBattleNum_pop extends view_base {
  private readonly buying = new Pending(this, (how) => {
    this.answered = how === 'answered'
  })
  private answered = false
  private offer!: AttemptOffer
  private price = 0
  private isBought = () => false

  override initData(offer: AttemptOffer): void {
    this.offer = offer
  }

  override initWidget(): void {
    const { type, countId, consume } = this.offer
    const purchases = () => zqx.CodeBase.getOneTypeCount(countId)?.buy ?? 0
    const bought = purchases()
    this.isBought = () => purchases() !== bought
    this.price = (type === Attempt.bountyBoss ? listedPrice : tieredPrice)(consume, bought)
    this.write('rtQuestion', text(QUESTION, this.price))
    this.addStateLister(({ result }) => {
      if (!result) return refuse(SOLD_OUT)
      // Something else was bought. The count may be told of after the answer.
      if (!this.answered && purchases() === bought) return
      AFTERWARDS[type]?.()
      this.close()
    }, 'MsgCountBuyRsp')
    // A purchase whose answer was lost shows after the next login; the price on show is then no longer true.
    this.addStateLister(() => purchases() === bought || this.close(), 'MsgAllCountRsp')
  }

  clickYes(): void {
    if (this.buying.waiting) return
    // Told of after its answer: the next one has another price.
    if (this.isBought()) return this.close()
    const obstacle = this.obstacle()
    if (obstacle) {
      refuse(obstacle)
      this.close()
    } else this.buying.ask(Proto_MAP.Count.MsgCountBuyReq, { groupId: this.offer.countId, count: 1 })
  }

  clickNo(): void {
    this.close()
  }

  private obstacle(): number | undefined {
    const { type, countId, whyNot } = this.offer
    const reason = whyNot?.()
    if (reason) return reason
    if ((roleData().gold ?? 0) < this.price) return TOO_POOR
    if (type !== Attempt.bountyBoss) return undefined
    const { today = 0, todayall = 0 } = zqx.CodeBase.getOneTypeCount(countId) ?? {}
    if (today >= todayall) return ALL_LEFT
    return isBoughtUp(countId) ? SOLD_OUT : undefined
  }
}
