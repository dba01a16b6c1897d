import { Button } from '../../core/component/button'
import { Pending } from '../../core/component/pending'
import { Banner, Btn, BtnFace, ClaimStatus, Pop, spoken } from '../../core/kit'
import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { priceText } from './price'
import { type GiftDay, twistEggDiscount_unit } from './twistEggDiscount_unit'

const WEEK = [0, 1, 2, 3, 4, 5, 6]
const dayCell = (day: number) => <prefab is="twistEggDiscount_unit" name={`day${day}`} />

export const layout = (
  <Pop width={688} gap={16} title={['七日赠礼', 'Seven gifts', '7일 선물']}>
    <Banner
      wash="leaf"
      hero="egg-5"
      things={[1, 'gift']}
      title={['天天有礼', 'A week of gifts', '매일 선물']}
      line={['购买一次，连领七天', 'Pay once, then claim a gift each day', '한 번 구매하면 7일간 선물']}
      width={624}
      height={220}
    />
    <row gap={10}>{WEEK.slice(0, 4).map(dayCell)}</row>
    <row gap={10}>{WEEK.slice(4).map(dayCell)}</row>
    <Btn name="btnPay" label="txtPay" as="wide" kind="gold" click="didClickPay" />
  </Pop>
)

const SEVEN_GIFTS = 10407
/** Kinds of rows. */
const [PAYMENT, DAY] = [1, 2]
const [QUESTION, CLAIM_REQUEST] = [1, 2]
const [CLAIM, OVER] = [1001664, 1001358]

const signIn = () => zqx.NewStore.getData('ActRechargeSign')

const giftDays = (): GiftDay[] =>
  rowsOfKind(SEVEN_GIFTS, DAY).map(({ key, cond, reward }) => ({
    key,
    reward,
    day: Number(cond[1]),
    status: signIn().rwdList?.find(({ pos }) => pos === key)?.status,
  }))

const dueDay = () => giftDays().findLast(({ status }) => status === ClaimStatus.ready)
const productId = () => Number(rowsOfKind(SEVEN_GIFTS, PAYMENT)[0]?.cond[1] ?? 0)

/** After its end the page stays, for the gifts of who has paid. */
const isOver = () => zqx.DataMgr.getDataInst('Active').isActivityOver(SEVEN_GIFTS)

function isFinished(): boolean {
  const statuses = signIn().rwdList?.map(({ status }) => status) ?? []
  const last = statuses.findLast(
    (status) => status === ClaimStatus.unreached || status === ClaimStatus.claimed,
  )
  return last === ClaimStatus.claimed && !statuses.includes(ClaimStatus.ready)
}

/** One payment, then a gift on each of seven days. It goes with the last. */
export class twistEggDiscount_pop extends view_base {
  private readonly claiming = new Pending(this)

  override initData(): void {
    if (isFinished()) this.close()
  }

  override initWidget(): void {
    this.follow(this.draw)
    if (signIn().recharge === undefined)
      zqx.Net.request(Proto_MAP.Activity.MsgActRechargeSignReq, { type: QUESTION, key: 1 })
  }

  didClickPay(): void {
    const due = dueDay()
    if (!signIn().recharge) {
      if (isOver()) refuse(OVER)
      else if (productId()) zqx.SdkMgr.requestRecharge({ payId: productId(), left: 1 })
    } else if (due)
      this.claiming.ask(Proto_MAP.Activity.MsgActRechargeSignReq, { type: CLAIM_REQUEST, key: due.key })
    else refuse(spoken(['明天再来吧', 'Come back tomorrow', '내일 다시 오세요']))
  }

  private draw(): void {
    if (isFinished()) return this.close()
    const days = giftDays()
    for (const at of WEEK) this.part(`day${at}`, twistEggDiscount_unit).setData(days[at])
    const button = this.part('btnPay', BtnFace)
    // Who has paid may open it before the server has told so.
    this.shown('btnPay', signIn().recharge !== undefined)
    this.part('btnPay', Button).pays = !signIn().recharge
    if (signIn().recharge) button.show(dueDay() ? 'gold' : 'grey', CLAIM)
    else button.show(isOver() ? 'grey' : 'gold', priceText(productId()))
  }
}
