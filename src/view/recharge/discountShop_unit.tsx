/*
 * Fills one row of the daily packs with contents, prices, purchases left and a countdown.
 * `initData` keeps the pack, and `didClickBuy` later orders from that kept copy of the reference.
 * The buy button and the sold-out stamp share one spot in the layout, and `count` decides which of
 * them is seen.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Btn, Piece, Rewards, Stamp, TimeLeft, Txt } from '../../core/kit'
import { lang } from '../../global'
import { remaining } from '../../mgrs/code_base/limits'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import type { DailyPack } from './daily_packs'
import { FormerPrice, WAS } from './former_price'
import { priceText } from './price'

const SOLD_OUT = 1002292
const LEFT = 1002886
const TIME_LEFT = 1002362
const DAY = 86_400

export const layout = (
  <Piece is="row" width={596} height={196}>
    <Txt name="txtName" as="rowTitle" left={22} top={14} width={370} overflow="shrink" />
    <Rewards name="contents" size={84} left={20} top={54} width={376} />
    <TimeLeft name="time" bare="page" left={22} bottom={10} />
    <FormerPrice name="txtFormer" x={194} y={58} />
    <Btn name="btnBuy" label="txtPrice" as="small" width={172} x={194} y={0} pays click="didClickBuy" />
    <Stamp name="ndSoldOut" text={SOLD_OUT} x={194} y={0} />
    <Txt name="txtLeft" as="note" role="note" x={194} y={-60} />
  </Piece>
)

/** A pack that can be paid for a few times each day. */
export class discountShop_unit extends BaseComponent {
  private pack: DailyPack | undefined

  initData(_index: number, pack: DailyPack): void {
    this.pack = pack
    const { giftName, rechargeId, reward, count } = pack
    // A missing row and a former price of 0 end alike: the struck-through price is hidden below.
    const former = Config('recharge')?.[rechargeId]?.originalcost
    this.write('txtName', text(giftName))
    this.write('txtFormer', `${text(WAS)}${lang.MoneySign}${former ?? ''}`)
    this.write('txtPrice', priceText(rechargeId))
    this.write('txtLeft', `${text(LEFT)}${count}`)
    this.shown('txtFormer', !!former)
    this.shown('btnBuy', count !== 0)
    this.shown('ndSoldOut', count === 0)
    this.part('contents', Rewards).show(reward)
    this.countToMidnight()
  }

  didClickBuy(): void {
    // Before `initData` has run both values fall back to 0, and a count of 0 orders nothing.
    const { count = 0, rechargeId = 0 } = this.pack ?? {}
    if (count) zqx.SdkMgr.requestRecharge({ payId: rechargeId, left: remaining(count) })
  }

  private countToMidnight(): void {
    const { curSecondToTimestamp, getStringBySecond } = zqx.CodeBase
    this.part('time', TimeLeft).until(curSecondToTimestamp(DAY), {
      text: TIME_LEFT,
      // An empty string for the time would leave a gap after the words, so zeros stand in for it.
      format: (seconds) => getStringBySecond(seconds) || '00:00:00',
      // Starts the next countdown at the end of this one; `count` stays as `initData` last wrote
      // it.
      onEnd: () => this.countToMidnight(),
    })
  }
}
