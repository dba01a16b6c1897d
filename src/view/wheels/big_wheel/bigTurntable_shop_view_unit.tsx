import { BaseComponent } from '../../../core/component/base_component'
import { Pending } from '../../../core/component/pending'
import { amountsOf, Balance, Banner, List, Purse } from '../../../core/kit'
import { rowsOfKind } from '../../../mgrs/code_base/activity_rows'
import { heldOf, watchHeld } from '../../../mgrs/code_base/items'
import { inStock, remaining } from '../../../mgrs/code_base/limits'
import { tell, tellPrice, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import type { MallRow } from '../../../tables/rows/mall'
import { zqx } from '../../../zqx'
import { BIG_WHEEL, WARE_ROW, wheelState } from './big_wheel'
import { bigTurntable_shop_view_item_unit } from './bigTurntable_shop_view_item_unit'

export const layout = (
  <node width={688} height={1016}>
    <Banner
      wash="stone"
      hero="minnow"
      things={[22, 'gift']}
      title={['积分商店', 'Point shop', '포인트 상점']}
      line={['每次抽奖都能获得积分', 'Every draw earns wheel points', '뽑을 때마다 포인트를 받아요']}
      top={0}
    >
      <Purse name="points" currency={0} left={38} bottom={28} />
    </Banner>
    <List
      name="wares"
      cell="bigTurntable_shop_view_item_unit"
      left={0}
      right={0}
      top={274}
      bottom={0}
      gap={8}
      emptyIcon="icon-shop"
    />
  </node>
)

const POINTS = 22
const [LEFT, TOO_FEW_POINTS, SOLD_OUT] = [1002886, 1003839, 1003840]

function stockOf({ itemModelId, countlimit }: MallRow): number {
  const bought = wheelState().cashList?.find(({ itemId }) => itemId === itemModelId)
  return bought ? remaining(bought.leftTimes ?? 0) : inStock(countlimit)
}

const affordable = ({ cost = 0 }: MallRow) => heldOf(POINTS) >= Math.max(1, cost)

/** The shop of the big wheel. */
export class bigTurntable_shop_view_unit extends BaseComponent {
  private readonly buying = new Pending(this).untilDiffers(() => this.bought())
  /** The points of the last purchase, until they have been announced. */
  private spent = 0
  /** Only the stock or the points tell that a purchase has gone through. */
  private bought = () => true

  override initWidget(): void {
    const remember = (points: number) => {
      this.spent = points
    }
    this.part('points', Balance).showCurrency(POINTS)
    this.addStateLister(remember, 'save_changeCost')
    this.addStateLister(() => {
      if (!this.spent || !this.bought()) return
      tellPrice({ id: POINTS, count: this.spent })
      remember(0)
    }, 'MsgCrossWheelUpdate')
    this.follow(this.initData)
  }

  initData(): void {
    const wares = rowsOfKind(BIG_WHEEL, WARE_ROW).flatMap(
      ({ cond }) => Config('mall')?.[Number(cond[1])] ?? [],
    )
    this.list('wares', bigTurntable_shop_view_item_unit).showItem(
      wares.map((ware) => {
        const left = stockOf(ware)
        return {
          goods: amountsOf(ware.itemModelId)[0],
          points: POINTS,
          price: ware.cost ?? 0,
          affordable: affordable(ware),
          stock: left < Infinity ? `${text(LEFT)}${left}` : '',
          soldOut: !left,
          buy: () => this.buy(ware),
        }
      }),
    )
  }

  private buy(ware: MallRow): void {
    if (!affordable(ware)) return tell(TOO_FEW_POINTS)
    const left = stockOf(ware)
    if (!left) return tell(SOLD_OUT)
    if (this.buying.holdsBack()) return
    const isPaid = watchHeld(POINTS)
    this.bought = () => stockOf(ware) < left || isPaid()
    if (!this.buying.ask(Proto_MAP.Activity.MsgCrossWheelCashReq, { itemId: ware.itemModelId })) return
    zqx.NewStore.triggerDesignListener('save_changeCost', ware.cost ?? 0)
  }
}
