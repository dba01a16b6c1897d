import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import {
  Banner,
  CostBtn,
  List,
  Piece,
  spoken,
  TimeLeft,
  type Translated,
  Txt,
  type Wash,
} from '../../core/kit'
import { dayToSec } from '../../global'
import { isBtnOpen } from '../../mgrs/code_base/buttons'
import { curSecondToTimestamp } from '../../mgrs/code_base/clock'
import { roleData } from '../../mgrs/code_base/role'
import { tell } from '../../mgrs/code_base/say'
import { isSoldOut } from '../../mgrs/code_base/stock'
import { getConfigRealStr } from '../../mgrs/code_base/texts'
import { askWatchedShops } from '../../mgrs/code_base/watched_shops'
import { type Mall, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import type { PanelData } from '../common/common_uibase_sys'
import { view_base } from '../view_base'
import { bigShop_item_unit, FROM_VIP } from './bigShop_item_unit'
import { bigShop_title_item_unit, type ShopTitle } from './bigShop_title_item_unit'
import { Counter } from './counter'
import { GoodsDetail } from './goods_detail'
import { REFRESHING, refreshPrice } from './refreshing'
import { localShelf, SERVER_MANAGED, type Shelved, serverShelf } from './shelf'

declare module '../../newStore' {
  interface DesignEvents {
    /** Whether the buy pop-up asks for itself, so that the shop leaves the answers alone. */
    bigShop_tips_update: boolean
  }
}

export const layout = (
  <node cover>
    <List
      name="titles"
      cell="bigShop_title_item_unit"
      direction="horizontal"
      gap={8}
      left={0}
      right={0}
      top={-14}
      height={88}
    />
    <Banner name="stall" wash="stone" focus="left" rays={false} top={68} height={188}>
      <Counter name="counter" />
      <Txt
        name="txtGreeting"
        dark
        left={250}
        right={28}
        top={56}
        bottom={16}
        valign="center"
        overflow="shrink"
      />
      <node name="ndRefresh" cover>
        <column right={272} centerY={-20} gap={4}>
          <Txt text={['上新倒计时', 'New goods in', '입고까지']} as="label" dark />
          <TimeLeft name="time" />
        </column>
        <CostBtn
          name="btnRefresh"
          text={['刷新', 'Refresh', '새로고침']}
          as="small"
          right={20}
          centerY={-22}
        />
        <Piece name="ndFree" is="dot" right={14} centerY={10} hidden />
        <Txt name="txtFault" as="note" role="short" dark right={24} bottom={12} />
      </node>
    </Banner>
    <List
      name="goods"
      cell="bigShop_item_unit"
      columns={0}
      grow
      gap={10}
      emptyIcon="icon-shop"
      left={0}
      right={0}
      top={264}
      bottom={164}
    />
    <Piece is="card" left={0} right={0} bottom={0} height={156}>
      <GoodsDetail name="detail" left={18} right={272} centerY={3} />
      <CostBtn
        name="btnBuy"
        text={['购买', 'Buy', '구매']}
        kind="gold"
        free
        width={250}
        right={16}
        centerY={0}
      />
    </Piece>
  </node>
)

interface Tab {
  /** Row of `configvalue` with its titles. */
  titles: number
  /** The shop that it opens with. */
  type: number
  wash: Wash
  keeper: string
  wares: [string, string]
  /** What the keeper says; a tab without it has the refresh there. */
  greeting?: Translated
}

const TABS: Tab[] = [
  {
    titles: 10280,
    type: 1,
    wash: 'leaf',
    keeper: 'bean',
    wares: ['potion-4', 'lantern-0'],
    greeting: [
      '路上要用的，这里都有！',
      'Everything you need for the road!',
      '여행에 필요한 건 여기 다 있어요!',
    ],
  },
  { titles: 10281, type: 16, wash: 'stone', keeper: 'pedlar', wares: ['flask-4', 'tonic-3'] },
  {
    titles: 10282,
    type: 7,
    wash: 'night',
    keeper: 'tailor',
    wares: ['coat-7', 'gift'],
    greeting: [
      '手工缝制，每天只有几件。',
      'All sewn by hand, so there are only a few each day.',
      '손으로 지어서 하루에 몇 벌뿐이에요.',
    ],
  },
]
const REFRESHING_TAB = 1

const BUY_WAY = 89
const [DIAMONDS, COINS] = [1, 2]
const NONE_LEFT = 1002388
const RESTOCKS = 1001985
const FROM_LEVEL = 1001114
const FROM_SECOND_GRADE = 1001450

function titlesOf({ titles }: Tab): ShopTitle[] {
  const row = Config('configvalue')?.[titles]
  const written = row ? String(getConfigRealStr(row, 'content')).split('|') : []
  return written.filter(Boolean).map((title) => {
    const [type, name = '', btnId] = title.split(':')
    return { type: Number(type), name, btnId: Number(btnId) || 0 }
  })
}

const refreshTimeOf = ({ type, refreshTime }: Mall.ShopData) =>
  REFRESHING.includes(type) ? refreshTime : undefined

/** Says why not. */
function mayEnter({ btnId }: ShopTitle): boolean {
  if (isBtnOpen(btnId)) return true
  const [level = 0, grade = 0] = [Config('buttonsort')?.[btnId]?.key ?? []].flat().map(Number)
  const { lv = 0, trainerlv = 0 } = roleData()
  if (lv < level) tell(FROM_LEVEL, level)
  else if (trainerlv < grade) tell(FROM_SECOND_GRADE + grade - 2)
  return false
}

/** A tab of the main shop: its shops, the goods of one, and the chosen goods. */
export class bigShop_sys extends view_base {
  private readonly titles = new Choice(this.list('titles', bigShop_title_item_unit), {
    may: mayEnter,
    chosen: ({ type }) => this.load(type),
  })
  private readonly goods = new Choice(this.list('goods', bigShop_item_unit), {
    key: ({ row }) => row.id,
    chosen: () => this.drawDetail(),
  })
  private readonly refreshing = new Pending(this)
  private readonly opening = new Pending(this).shownAt(this.node)

  private tab = 0
  private type = 0
  /** The row of the goods that the player came for. */
  private sought = 0
  private restockTime: number | undefined
  private refreshSent = false
  private buyPopAsks = false
  /** It had to ask again while the pop-up held back the answers. */
  private isBehind = false

  override initData({ initData, openId = 0 }: Partial<PanelData> = {}): void {
    this.tab = TABS[openId] ? openId : 0
    this.type = Number(initData?.openType) || TABS[this.tab]!.type
    this.sought = Number(initData?.goods) || 0
    // Coming back to the tab opens its first shop.
    delete initData?.openType
    delete initData?.goods
  }

  override initWidget(): void {
    const tab = TABS[this.tab]!
    this.addStateLister(({ shop }) => this.hear(shop), 'MsgMallBuyInfoRsp')
    this.addStateLister(({ shop }) => this.hear(shop, true), 'MsgRefreshShopRsp')
    this.addStateLister((asks) => {
      this.buyPopAsks = asks
    }, 'bigShop_tips_update')
    this.addStateLister(
      ({ type }) => type === 1 && this.tab === REFRESHING_TAB && tell(RESTOCKS),
      'bigShop_showTipsTxt',
    )
    // With the next VIP level the market opens more of its cells.
    for (const name of ['NetReconnected', 'MsgVipDataInfoRsp'] as const)
      this.addStateLister(() => this.catchUp(), name)
    this.schedule(() => this.askWhenDue(), 1)

    this.part('stall', Banner).show({ wash: tab.wash })
    this.part('counter', Counter).show(tab.keeper, tab.wares)
    this.write('txtGreeting', tab.greeting && spoken(tab.greeting))
    this.titles.show(titlesOf(tab))
    this.titles.mark(this.titles.entries.findIndex(({ type }) => type === this.type))
    this.load(this.type)
    askWatchedShops()
  }

  // The goods

  private load(type: number): void {
    this.type = type
    this.restockTime = undefined
    this.shown('ndRefresh', false)
    this.goods.show([])
    if (!SERVER_MANAGED.includes(type)) return this.showGoods(localShelf(type))
    this.showGoods([])
    this.shown('goods', false)
    this.opening.send(Proto_MAP.Mall.MsgMallBuyInfoReq, { type })
  }

  private hear(shop: Mall.ShopData | undefined, isRefreshed = false): void {
    if (this.heldBack && !isRefreshed) return
    if (shop && shop.type !== this.type) return
    const refreshTime = shop && refreshTimeOf(shop)
    if (isRefreshed || (refreshTime && refreshTime !== this.restockTime)) this.goods.show([])
    // Goods with a limit for the day come back just after midnight.
    this.restockTime = refreshTime ?? curSecondToTimestamp(dayToSec(1) + 1)
    if (!shop) return this.showGoods([])
    if (!shop.list.length && !SERVER_MANAGED.includes(shop.type)) return
    this.showGoods(serverShelf(shop))
    if (!shop.list.length) return
    this.showRefresh(shop)
    if (this.refreshSent) askWatchedShops()
    this.refreshSent = false
  }

  /** A pop-up that never came holds nothing back. */
  private get heldBack(): boolean {
    return this.buyPopAsks && zqx.ViewMgr.isUIShow('bigShop_t_pop')
  }

  /** After a purchase the choice stays with its goods. New ones begin with the first, also where those have gone. */
  private showGoods(goods: Shelved[]): void {
    const placeOf = (id?: number) => goods.findIndex(({ row }) => row.id === id)
    const stays = placeOf(this.goods.entry?.row.id) >= 0
    const first = stays ? undefined : Math.max(0, placeOf(this.sought))
    if (goods.length) this.sought = 0
    this.shown('goods', true)
    this.goods.show(goods, first)
    if (first !== undefined) this.goods.mark(first)
    this.drawDetail()
  }

  private drawDetail(): void {
    const goods = this.goods.entry
    const third = [goods, ...this.goods.entries].find(
      (each) => each && each.price.id !== DIAMONDS && each.price.id !== COINS,
    )
    zqx.NewStore.triggerDesignListener('buyIcon', { costtype: third?.price.id ?? DIAMONDS })
    const button = this.part('btnBuy', CostBtn)
    const buy = () => this.clickBuyFunc()
    this.part('detail', GoodsDetail).show(goods?.row, goods?.entry)
    this.shown('btnBuy', !!goods)
    if (!goods) return
    button.show(goods.price, buy, buy)
    button.face.show(goods.vipOpen !== undefined || (goods.entry && isSoldOut(goods.entry)) ? 'grey' : 'gold')
  }

  clickBuyFunc(): void {
    const { row, entry, vipOpen } = this.goods.entry ?? {}
    if (!row) return
    if (vipOpen !== undefined) return tell(FROM_VIP, vipOpen)
    if (entry && isSoldOut(entry)) return tell(NONE_LEFT)
    this.buyPopAsks = true
    zqx.CodeBase.openDesignatedUI(BUY_WAY, { rewId: row.id })
  }

  // New goods

  private showRefresh(shop: Mall.ShopData): void {
    if (this.tab !== REFRESHING_TAB) return
    const price = refreshPrice(shop)
    const time = this.part('time', TimeLeft)
    this.shown('ndRefresh', true)
    const refreshTime = refreshTimeOf(shop)
    if (refreshTime) time.until(refreshTime, { format: zqx.CodeBase.getTimeDownStrAtSecond })
    else time.say()
    this.shown('btnRefresh', !!price)
    this.shown('ndFree', price?.rawCount === 0)
    this.write('txtFault', price ? '' : 'shopitem表出错')
    this.part('btnRefresh', CostBtn).show(price, () => this.clickUpdateShopFunc())
  }

  clickUpdateShopFunc(): void {
    if (this.refreshing.ask(Proto_MAP.Mall.MsgRefreshShopReq, { type: this.type })) this.refreshSent = true
  }

  private askWhenDue(): void {
    const isDue = this.restockTime && !zqx.CodeBase.isTimeStampEffective(this.restockTime)
    if (isDue || this.isBehind) this.catchUp()
  }

  private catchUp(): void {
    this.isBehind = this.heldBack
    if (this.isBehind) return
    zqx.Net.request(Proto_MAP.Mall.MsgMallBuyInfoReq, { type: this.type })
    askWatchedShops()
  }
}
