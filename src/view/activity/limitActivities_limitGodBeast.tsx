import { colorText } from '#engine'
import { Pending } from '../../core/component/pending'
import { ActivityPage, amountsOf, type Words, worded } from '../../core/kit'
import { refuse, text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { Proto_MAP } from '../../protocol'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { ActivityView } from './activity_view'
import {
  limitActivities_dailyRecharge_shop_unit,
  type Offer,
} from './limitActivities_dailyRecharge_shop_unit'
import { beastOffers, GOD_BEAST } from './offers'
import { PrizeCreature } from './prize_creature'
import { rowsOf } from './rows'
import { STANDING, StandingBar } from './standing_bar'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_dailyRecharge_shop_unit"
    wash="water"
    hero=""
    title={['神兽兑换', 'Divine Beast', '신수 교환']}
    line={[
      '每消费1钻石获得1积分。',
      'Every diamond you spend earns a point.',
      '다이아 1개 소비마다 1포인트.',
    ]}
    between={STANDING}
  >
    <PrizeCreature name="prize" />
    <StandingBar name="standing" />
  </ActivityPage>
)

const POINTS = 'horn'
const TAKEN: Words = ['已兑换 ${str0}', 'Traded ${str0}', '교환 ${str0}']

const showEnd = () => zqx.DataMgr.getDataInst('Active').getActivityShowTimeEnded(GOD_BEAST)
const points = () => zqx.NewStore.getData('ExchangeItem').point ?? 0
const timesTraded = (key: number) => beastOffers().find((offer) => offer.key === key)?.count ?? 0

/** Trades the event's points for goods, and for a rare creature. */
export class limitActivities_limitGodBeast extends ActivityView {
  private readonly trading = new Pending(this).untilDiffers(({ key = 0 }) => timesTraded(key))

  override initWidget(): void {
    const rows = rowsOf(GOD_BEAST)
    if (!rows) return
    this.part('prize', PrizeCreature).show(amountsOf(rows[0]?.reward)[0]?.id ?? 0)
    this.page.time.until(showEnd(), {
      text: 1003082,
      format: zqx.CodeBase.getSecondToByTimeString,
      over: `<color=${colorText(textColor.onPage.short)}>${text(1003082, text(1002067))}</color>`,
    })
    this.follow(() => this.draw(rows))
  }

  private draw(rows: RewardRow[]): void {
    this.part('standing', StandingBar).show(POINTS, text(1003081, points()))
    const offers = beastOffers(rows).map(
      ({ key, count, limit, left, price, reward }): Offer => ({
        goods: amountsOf(reward)[0],
        points: POINTS,
        price: text(1002613, price),
        affordable: points() >= price,
        stock: worded(TAKEN, left < Infinity ? `${count}/${limit}` : count),
        soldOut: !left,
        buy: () => this.trade(key, price, !left),
      }),
    )
    this.page.show(limitActivities_dailyRecharge_shop_unit, offers)
  }

  private trade(key: number, price: number, soldOut: boolean): void {
    if (!zqx.CodeBase.isTimeStampEffective(showEnd())) return refuse(1002068)
    if (soldOut) return refuse(1002590)
    if (points() < price) return refuse(1002153)
    if (this.trading.waiting) return
    zqx.ViewMgr.showAlert({
      title: text(1002412),
      describe: text(1003086),
      sureText: text(1002425),
      cancelText: text(1002426),
      showCloseBtn: false,
      sureCallback: () => {
        this.trading.ask(Proto_MAP.Activity.MsgGetExcRwdReq, { key, count: 1 })
      },
    })
  }
}
