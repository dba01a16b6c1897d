import { colorText } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { CostBtn, Rich, Stepper, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { Gains, type Purchase } from './purchase'
import { Kind, passRows } from './season'
import { gainsOf } from './track'

export const layout = (
  <column width={552} gap={20}>
    <Txt name="txtTarget" as="rowTitle" />
    <Gains name="gains" />
    <Rich name="rtLevels" width={552} align="center" />
    <Stepper name="txtLevels" less="didClickLess" more="didClickMore" most="didClickMax" />
    <CostBtn name="btnBuy" text={['购买', 'Buy', '구매']} kind="gold" />
  </column>
)

const stressed = (value: number) => `<color=${colorText(textColor.onPage.stressed)}>${value}</color>`

/** Buys levels of the pass for diamonds. */
export class pass_check_buyLevel_view_unit extends BaseComponent {
  private readonly buying = new Pending(this).untilDiffers(() => zqx.NewStore.getData('PassCard').data?.lv)
  private purchase: Purchase | undefined
  private levels = 1

  initData(_index: number, purchase: Purchase): void {
    this.purchase = purchase
    this.choose(1)
  }

  private choose(wanted: number): void {
    const [price] = passRows(Kind.level)
    this.shown('btnBuy', !!price)
    if (!this.purchase || !price) return
    const { level, max, rwdList } = this.purchase
    const lv = Math.max(1, Math.min(wanted, max - level))
    this.levels = lv
    this.write('txtLevels', lv)
    this.write('txtTarget', text(1002853, level + lv))
    this.write('rtLevels', text(1002854, stressed(lv), stressed(level + lv)))
    this.part('gains', Gains).show(gainsOf(rwdList.slice(level, level + lv)))
    this.part('btnBuy', CostBtn).show({ id: DIAMONDS, count: Number(price.cond[1]) * lv }, () =>
      this.buying.ask(Proto_MAP.Activity.MsgActPassCardBuyLvReq, { lv }),
    )
  }

  didClickLess(): void {
    this.choose(this.levels - 1)
  }
  didClickMore(): void {
    this.choose(this.levels + 1)
  }
  didClickMax(): void {
    this.choose(Number.POSITIVE_INFINITY)
  }
}
