import { ScrollView } from '../../core/component/scroll_view'
import { type Duration, twoDigits } from '../../mgrs/code_base/durations'
import { heldOf, itemName } from '../../mgrs/code_base/items'
import { inStock } from '../../mgrs/code_base/limits'
import { text } from '../../mgrs/code_base/say'
import type { State } from '../../newReducer'
import { Config } from '../../tables'
import type { MallRow } from '../../tables/rows/mall'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const FROM = 1001099
const NEW_GOODS_IN = 1001456
/** Width of the parts "ndLay" and "ndView" together. */
const WIDTH = 640

type Bought = NonNullable<State<'MallInfo'>['list']>[number]

/** What a cell of the list "vwShop" gets. */
export interface GoodsRow {
  mallCfg: MallRow
  buyInfo: Bought | undefined
  /** The goods that the page marks. */
  clickMall: number | undefined
  shopWidth: number | undefined
  showHeight: number | undefined
}

/** The base of a page that sells the goods of one type of shop. */
export abstract class common_shop_base extends view_base {
  protected abstract _selectType: number
  /** Where the currency comes from. */
  protected abstract _wayName: string
  protected shopWidth: number | undefined
  protected showHeight: number | undefined
  /** Goods to mark when the list is shown next. */
  protected _mallId: number | undefined

  /** Runs before the page hears of the shop. */
  protected abstract _initView(): void

  override initWidget(): void {
    this._initView()
    this.addStateLister(() => this.fill(), 'MsgBuyMallItemRsp')
    this.addStateLister(() => this.fill(), 'MsgMallBuyInfoRsp')
  }

  private fill(): void {
    const { list = [], refresh = [] } = zqx.NewStore.getData('MallInfo')
    const offer = refresh.find(({ type }) => type === this._selectType)
    const rows = this.rows(list, offer?.list ?? [])
    this.showCurrency(rows[0]?.mallCfg.costtype)
    this.setDownTimestamp(offer?.time ?? 0)
    if (!offer?.time) this.write('txtTimeRefresh', '')
    this.fitWidth()
    this.part<ScrollView<GoodsRow>>('vwShop', ScrollView).showItem(rows)
    this._mallId = undefined
  }

  /** Where only some of the goods are on offer, `offered` has their ids. */
  private rows(bought: readonly Bought[], offered: readonly number[]): GoodsRow[] {
    const { _mallId: clickMall, shopWidth, showHeight } = this
    return Object.entries(Config('mall') ?? {})
      .filter(([id, { type }]) => type === this._selectType && (!offered.length || offered.includes(+id)))
      .map(([id, mallCfg]) => {
        const buyInfo = bought.find((each) => each.id === +id)
        return { mallCfg, buyInfo, clickMall, shopWidth, showHeight }
      })
      .filter(({ mallCfg: { countlimit, showcountlimit }, buyInfo }) => {
        return showcountlimit || inStock(countlimit, buyInfo?.count) > 0
      })
  }

  /** Nothing when there are no goods. */
  private showCurrency(id = 0): void {
    const held = id ? zqx.CodeBase.formatNumToBig(heldOf(id)) : ''
    this.write('txtItemName', id ? `${itemName(id)}:` : '')
    this.write('txtItemNum', held)
    this.write('txtGetWay', text(FROM, this._wayName))
  }

  /** The list leaves room for the part before it, whose width is known a little later. */
  private fitWidth(): void {
    const before = this.partIf('ndLay')
    const view = this.partIf('ndView')
    if (!before || !view) return
    view.width = 0
    this.delayFunction(() => {
      view.width = WIDTH - before.width
    }, 0.2)
  }

  // Time until there are new goods

  override timeDown({ D, H, M, S }: Duration): void {
    this.showTime(`${twoDigits((D * 24 + Number(H)) * 60 + Number(M))}:${S}`)
  }
  override timeEnd(): void {
    this.showTime('00:00')
  }
  private showTime(time: string): void {
    this.write('txtTimeRefresh', text(NEW_GOODS_IN, time))
  }
}
