/*
 * Switches one card between diamond packages, the VIP gift and the daily packs. `initData` notes
 * the tab and package asked for, and `initWidget` relies on them, so it has to run later.
 * `showFace` either shows the gift panel at once or has `showTabs` fill the tabs and choose one,
 * which leads through `chooseTab` to `showPanel`. `tab` is kept while the VIP face is shown, so
 * that turning back returns to it.
 */
import { Widget } from '#engine'
import { host } from '../../config'
import { Choice } from '../../core/component/choice'
import { Banner, Btn, BtnFace, List, Piece, Pop, spoken } from '../../core/kit'
import { isBtnOpen } from '../../mgrs/code_base/buttons'
import { text } from '../../mgrs/code_base/say'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { common_btn_base } from '../common/common_btn_base'
import { RECHARGE_WAY } from '../common/open_ways'
import { view_base } from '../view_base'
import { DAILY_PACKS, dailyPacks } from './daily_packs'
import { discountShop_unit } from './discountShop_unit'
import { shop_recharge_unit } from './shop_recharge_unit'
import { VipBar } from './vip_bar'
import { VipGift } from './vip_gift'

/**
 * Adds the event to the store's own interface, so that its name is known to the type checker where
 * `initData` triggers it.
 */
declare module '../../newStore' {
  interface DesignEvents {
    /** The quick battle's pop-up is to go. */
    quickbattle_state: undefined
  }
}

const TAB_WIDTH = 190
/** What the tabs take above the card. */
const TABS_ROOM = 68
/**
 * The three panels fill the same area of the card; `showPanel` leaves one of them visible.
 */
const inCard = { left: 14, right: 14, top: 16, bottom: 18 }

export const layout = (
  <Pop width={688} gap={10}>
    <Banner wash="night" hero="crown" focus="left" width={624} height={168} />
    <node width={624} height={690}>
      <Piece name="card" is="card" left={0} right={0} top={TABS_ROOM} bottom={0}>
        <List name="packages" cell="shop_recharge_unit" columns={3} gap={10} {...inCard} />
        <VipGift name="gift" {...inCard} />
        <List name="packs" cell="discountShop_unit" gap={8} emptyIcon="icon-gift" {...inCard} />
      </Piece>
      <List
        name="tabs"
        cell="common_btn_base"
        direction="horizontal"
        gap={6}
        left={20}
        right={16}
        top={0}
        height={76}
      />
      <VipBar left={224} right={24} top={-164} />
      <Btn
        name="btnFace"
        label="txtFace"
        as="small"
        width={170}
        right={20}
        top={-164}
        click="didClickShopOrVip"
      />
    </node>
  </Pop>
)

/**
 * Indexes into `TAB_NAMES`, and also what `chooseNum` means. The packs have to stay last, because
 * `showTabs` cuts the names off at `PACKS`.
 */
const [DIAMONDS, GIFTS, PACKS] = [0, 1, 2]
/** Seconds from the news of a purchase until the host hears that it is over. */
const BOUGHT_AFTER = 0.5
/** By tab. */
const TAB_NAMES = [1001185, 1001186, 1003987]
const [TO_VIP, TO_SHOP] = [1001184, 1001922]
/** The buttons of the pack offers, each with its way. */
const OFFERS = 10437

/**
 * One open button is enough. An entry such as "12:3" asks for button 12, and empty entries are
 * passed over.
 */
const packsOffered = () => configList(OFFERS).some((pair) => pair && isBtnOpen(Number(pair.split(':')[0])))

interface Opening {
  chooseNum?: number
  /** The package that the player has come for. */
  rechargeId?: number
}

/** Where the player pays: diamonds and daily packs on one face, the VIP levels on the other. */
export class shop_recharge_pop extends view_base {
  private readonly tabs = new Choice(this.list('tabs', common_btn_base), {
    chosen: (_, tab) => this.chooseTab(tab),
  })
  private tab = DIAMONDS
  private onVipFace = false
  /** Until the list has been brought to it. */
  private wanted: number | undefined

  override initData({ chooseNum = DIAMONDS, rechargeId }: Opening = {}): void {
    this.tab = chooseNum
    this.wanted = rechargeId
    zqx.NewStore.triggerDesignListener('quickbattle_state')
  }

  override initWidget(): void {
    // The tab is set before the face is turned, since `showTabs` chooses whatever `tab` holds.
    this.part('gift', VipGift).toDiamonds = () => {
      this.tab = DIAMONDS
      this.showFace(false)
    }
    this.follow(this.drawPackages)
    // Sold-out packs move to the end, so a row's position does not identify its pack, but the
    // recharge id does.
    this.list('packs', discountShop_unit).keyOf = ({ rechargeId }) => rechargeId
    this.follow(this.drawPacks)
    this.nowAndAt(
      this.endBuying,
      'MsgDoubleRechargeInfoRsp',
      'MsgDoubleRechargeUpdate',
      'MsgGetGrowthFundRsp',
      'MsgActWealCardDataRsp',
      'MsgNewRechargeInfoRsp',
    )
    // Opens on the shop face for tabs 0 and 2, and on the VIP face for any other number.
    this.showFace(this.tab !== DIAMONDS && this.tab !== PACKS)
  }

  didClickShopOrVip(): void {
    this.showFace(!this.onVipFace)
  }

  private showFace(vip: boolean): void {
    this.onVipFace = vip
    this.write(
      'txtTitle',
      spoken(vip ? ['贵宾', 'VIP club', 'VIP 클럽'] : ['钻石商店', 'Diamond shop', '다이아 상점']),
    )
    this.part('btnFace', BtnFace).show('blue', vip ? TO_SHOP : TO_VIP)
    // Without the tabs the card grows into the room they leave.
    this.part('card', Widget).top = vip ? 0 : TABS_ROOM
    this.shown('tabs', !vip)
    if (vip) this.showPanel(GIFTS)
    else this.showTabs()
  }

  private showTabs(): void {
    // With an open offer all three names stay; otherwise `slice(0, 2)` drops the packs.
    const names = TAB_NAMES.slice(0, packsOffered() ? undefined : PACKS)
    // A tab without a name, such as 2 while no packs are offered, falls back to the diamonds. This
    // comes before `end`, which depends on the final tab.
    if (!names[this.tab]) this.tab = DIAMONDS
    const end =
      this.tab === PACKS ? zqx.DataMgr.getDataInst('Active').getActivityShowTimeEnded(DAILY_PACKS) : 0
    // Takes the mark off first, so that `choose` below starts with no tab marked, even if it is
    // the same tab as before.
    this.tabs.mark(-1)
    this.tabs.show(
      names.map((name, tab) => ({
        name: text(name),
        width: TAB_WIDTH,
        viewId: RECHARGE_WAY,
        endTime: tab === PACKS ? end : 0,
        // The end of the offer closes the page only while the packs are the chosen tab.
        onEnd: () => this.tab === PACKS && this.close(),
      })),
    )
    this.tabs.choose(this.tab)
  }

  private chooseTab(tab: number): void {
    this.tab = tab
    this.showPanel(tab)
  }

  private showPanel(tab: number): void {
    this.shown('packages', tab === DIAMONDS)
    this.shown('gift', tab === GIFTS)
    this.shown('packs', tab === PACKS)
  }

  private drawPackages(): void {
    const packages = zqx.DataMgr.getDataInst('Active').getFirstData()
    const at = packages.findIndex(({ buyid }) => buyid === this.wanted)
    this.list('packages', shop_recharge_unit).showItem(packages, at < 0 ? undefined : at)
    // Forgotten after one draw, so that a later redraw does not look for the same package again.
    this.wanted = undefined
  }

  private endBuying(): void {
    // Several messages can lead here for one purchase; a repeat does no harm, as it only sets the
    // flag to false again.
    this.delayFunction(() => {
      host.BuyShopItem = false
    }, BOUGHT_AFTER)
  }

  private drawPacks(): void {
    // `dailyPacks` reads the counts from the store at each call, so a pack that has just sold out
    // is sorted to the end here.
    this.list('packs', discountShop_unit).showItem(dailyPacks())
  }
}
