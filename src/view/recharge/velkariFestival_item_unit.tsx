import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { ClaimBtn, ClaimStatus, Piece, Rewards, SaleTag } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import type { RewardEntry } from '../../tables/columns'
import { zqx } from '../../zqx'
import { priceText } from './price'

export const layout = (
  <Piece is="row" width={624} height={148}>
    <Piece name="ndReady" is="row-on" cover />
    <Rewards name="contents" size={84} left={22} bottom={18} width={390} />
    <SaleTag name="tagWorth" left={0} top={2} scale={0.9} />
    <ClaimBtn name="button" right={18} centerY={0} />
  </Piece>
)

export interface FestivalPack {
  key: number
  rechargeId: number
  /** How many times its price it is worth. */
  mulNum: number
  reward: RewardEntry[]
  /** 0 not paid, 1 paid; anything else is over. */
  status: number | undefined
}

const WORTH = 1004037
const COLLECT = 1001491

/** A festival pack: its price, then the button that claims it. */
export class velkariFestival_item_unit extends BaseComponent {
  private readonly claiming = new Pending(this)

  initData(_index: number, { key, rechargeId, mulNum, reward, status }: FestivalPack): void {
    const ready = status === ClaimStatus.ready
    this.shown('ndReady', ready)
    this.part('tagWorth', SaleTag).show(text(WORTH, mulNum))
    this.part('contents', Rewards).show(reward)
    this.part('button', ClaimBtn).show({
      status: ready || status === ClaimStatus.unreached ? status : ClaimStatus.claimed,
      texts: [priceText(rechargeId), COLLECT],
      go: () => zqx.SdkMgr.requestRecharge({ payId: rechargeId, left: 1 }),
      pays: true,
      claim: () => this.claiming.ask(Proto_MAP.Activity.MsgGetActRechargeItemShopTwoReq, { key }),
    })
  }
}
