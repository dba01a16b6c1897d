import { Pending } from '../../core/component/pending'
import { Btn, BtnFace, Pop, TimeLeft } from '../../core/kit'
import { refuse, tellPrice, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { MAP_BAG, someOf } from './item_sell_pop'
import { ItemHead, type ShownItem } from './shown_item'

const USE = 1001072
const SELL = 1001077
const EXPIRED = 1001080
const NOT_TODAY = 1003910
const SHORT = 5

export const layout = (
  <Pop title={['返利券', 'Voucher', '교환권']}>
    <ItemHead name="head" />
    <TimeLeft name="time" hidden />
    <Btn name="btnAct" text={USE} kind="gold" click="didClickAct" />
  </Pop>
)

/** A voucher: it is used on a day with its recharge, and can only be sold once it has ended. */
export class item_kimsvolume_detail_pop extends view_base {
  private item: ShownItem = { id: 0 }
  private isBag = false
  /** Both are unknown until the server has answered. */
  private recharged: boolean | undefined
  private usedUp: boolean | undefined
  private readonly checking = new Pending(this).shownAt(this.part('btnAct'))
  /** The player has tapped before that. */
  private wanted = false
  private expired = false

  override initData({ item = { id: 0 }, isBag = false }: { item?: ShownItem; isBag?: boolean } = {}): void {
    this.item = item
    this.isBag = isBag
  }

  override initWidget(): void {
    const { id, expire } = this.item
    const { effecttype, effectvalue: [rechargeId = 0] = [] } = Config('item')?.[id] ?? {}
    this.addStateLister(({ list }) => {
      this.recharged = list.includes(rechargeId)
      this.checked()
    }, 'MsgGetDailyRechargeListRsp')
    this.addStateLister(({ list }) => {
      this.usedUp = list.some((uses) => uses.id === rechargeId && uses.count <= 0)
      this.checked()
    }, 'MsgGetVoucheUseCountRsp')
    this.check()
    this.part('head', ItemHead).show(this.item)
    this.shown('btnAct', this.isBag)
    if (effecttype === 'VOUCHER' && expire) this.countDown(expire)
  }

  private get isKnown(): boolean {
    return this.recharged !== undefined && this.usedUp !== undefined
  }

  private check(): void {
    if (this.checking.ask(Proto_MAP.Role.MsgGetDailyRechargeListReq))
      this.checking.send(Proto_MAP.Role.MsgGetVoucheUseCountReq)
  }

  private checked(): void {
    if (!this.isKnown) return
    if (this.wanted && !this.expired) this.didClickAct()
  }

  private countDown(expire: number): void {
    const { getSecondTByTimeString, getCountDownByTimeStamp, setColorRichtext } = zqx.CodeBase
    const onEnd = () => {
      this.expired = true
      this.part('btnAct', BtnFace).show('blue', SELL)
    }
    this.shown('time', true)
    this.part('time', TimeLeft).until(expire, {
      format: getSecondTByTimeString,
      over: setColorRichtext(SHORT, text(EXPIRED)),
      onEnd,
    })
    if (getCountDownByTimeStamp(expire) <= 0) onEnd()
  }

  didClickAct(): void {
    const { item } = this
    const list = someOf(item, 1)
    if (!item.uid) return
    this.wanted = !this.expired && !this.isKnown
    if (this.wanted) return this.check()
    if (this.expired) zqx.Net.request(Proto_MAP.Bag.MsgSellReq, { type: MAP_BAG, list })
    else if (!this.recharged || this.usedUp) return refuse(NOT_TODAY)
    else zqx.Net.request(Proto_MAP.Bag.MsgUseMapBagItemReq, { list })
    tellPrice({ id: item.id, count: 1 })
    this.close()
  }
}
