import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { ClaimBtn, ClaimStatus, TimeLeft, type Words } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { type Activity, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openRecharge } from '../common/open_ways'
import { priceText } from '../recharge'
import { LIFELONG, productOf, type WelfareCard } from './cards'

const [BUY, CLAIM, CLAIMED] = [1001273, 1001491, 1001671]
const DAYS_LEFT = 1003046

const wholeDays = (seconds: number) => `${zqx.CodeBase.getDayToByTimeString(seconds)}`

/** A welfare card's days left, over the button that leads to the shop or claims the day's reward. */
export class CardBtn extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={280} height={132} {...props}>
        <TimeLeft name="days" bare="page" centerX={0} top={0} />
        <ClaimBtn name="claim" as="normal" width={280} bottom={0} />
      </node>
    )
  }

  private readonly claiming = new Pending(this)
  /** It stays when a later list lacks it. */
  private record: Activity.ActWealCardData | undefined

  get status(): number {
    return this.record?.status ?? ClaimStatus.unreached
  }

  /** `idle` stands in place of the days while the card has none. */
  show(card: WelfareCard, { gold = true, idle = '' }: { gold?: boolean; idle?: Words } = {}): void {
    this.record =
      zqx.NewStore.getData('ActWealCardData').list?.find(({ id }) => id === card.id) ?? this.record
    const texts = [text(BUY, priceText(productOf(card))), CLAIM, CLAIMED]
    const claim = () => this.claim(card)
    const go = () => openRecharge({ rechargeId: productOf(card) })
    this.part('claim', ClaimBtn).show({ status: this.status, texts, go, claim }, gold)
    const days = this.part('days', TimeLeft)
    if (card === LIFELONG) days.say(idle)
    else days.until(this.record?.endTime, { text: DAYS_LEFT, format: wholeDays, over: idle })
  }

  private claim(card: WelfareCard): void {
    if (card !== LIFELONG && zqx.CodeBase.getServTime() > (this.record?.endTime ?? 0)) return
    this.claiming.ask(Proto_MAP.Activity.MsgActWealCardRewardReq, { id: card.id })
  }
}
