import { lasting } from '../../core/component/grant'
import { Pending } from '../../core/component/pending'
import {
  costsOf,
  Footer,
  FullView,
  Gauge,
  ItemCell,
  Landscape,
  List,
  Piece,
  PieceBtn,
  Purse,
  RoundBtn,
  Strip,
  TimeLeft,
  Txt,
} from '../../core/kit'
import { globals } from '../../global'
import { tieredPrice, usesLeft } from '../../mgrs/code_base/counts'
import { heldOf, itemName } from '../../mgrs/code_base/items'
import { remaining } from '../../mgrs/code_base/limits'
import { refuse, tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { affords } from '../common/afford'
import { openRecharge, openShop } from '../common/open_ways'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import { agency, BACK, Count, clockTime, TRAVELLING, Way } from './agency'
import { elves_travelItem_unit } from './elves_travelItem_unit'
import { Homecomings } from './homecomings'
import { RenewalBtn } from './renewal_btn'

export const layout = (
  <FullView
    title={['旅行社', 'Travel agency', '여행사']}
    beside={
      <Footer height={142}>
        <column left={24} bottom={16} align="start" gap={4}>
          <Strip is="pill" height={52} gap={8} padding={{ left: 20 }}>
            <Txt name="txtTrips" as="label" dark />
            <node width={48}>
              <PieceBtn name="btnBuy" is="plus" click="didOpenBuyView" scale={0.84} />
            </node>
          </Strip>
          <TimeLeft name="recovery" bare="dark" />
        </column>
        <RenewalBtn name="btnRefresh" as="wide" width={344} right={24} bottom={14} />
      </Footer>
    }
  >
    <row right={0} top={-4} gap={16}>
      <Purse is="cur-diamond" currency={1} click="clickAddDiamond" />
      <Purse is="cur-coin" currency={2} click="clickAddGold" />
    </row>
    <Landscape name="office" left={0} right={0} top={48} height={280}>
      <column left={24} top={18} align="start">
        <Txt name="txtLevel" as="viewTitle" dark />
        <Txt
          name="txtUnlock"
          text={[
            '完成旅行，提升旅行社等级',
            'Every trip helps the agency grow',
            '여행을 마치면 여행사가 성장합니다',
          ]}
          as="note"
          dark
        />
      </column>
      <RoundBtn
        name="btnAlbum"
        icon="icon-mail"
        text={['相册', 'Album', '앨범']}
        right={20}
        top={16}
        click="didOpenMapView"
      >
        <Piece name="ndAlbumDot" is="dot" right={-2} top={-2} />
      </RoundBtn>
      <Piece name="ndProgress" is="tooltip" left={16} right={16} bottom={18} height={104}>
        <Txt name="txtPrize" as="label" dark left={20} right={110} top={14} height={32} overflow="shrink" />
        <Gauge name="progress" left={18} right={110} bottom={20} />
        <ItemCell name="prize" right={12} centerY={2} scale={0.8} />
      </Piece>
    </Landscape>
    <List
      name="slots"
      cell="elves_travelItem_unit"
      left={0}
      right={0}
      top={336}
      bottom={128}
      gap={8}
      empty={['现在没有可选的旅行', 'No trips on offer just now', '지금은 여행 상품이 없습니다']}
    />
  </FullView>
)

const TICKET = { id: 6062, count: 1 }
const [REFRESH_PRICE, TRIP_PRICE] = [25, 26]
const FULL = 3
const KOREAN = 2
const [LEVEL, PRIZE, TRIPS_LEFT, NEXT_TRIP] = [1002349, 1002350, 1002232, 1002356]
const [NOTICE, BUY_TRIP, SURE, CANCEL] = [1001017, 1002360, 1001019, 1001020]
const [NOTHING_TO_REFRESH, TRIPS_FULL, SOLD_OUT] = [1002441, 1002472, 1002250]
const ALL_READY = ['次数已满', 'All trips ready', '횟수가 가득 찼습니다'] as const

const priceOfRefresh = () => (heldOf(TICKET.id) > 0 ? TICKET : costsOf(REFRESH_PRICE)[0])

/** The trips on offer and under way, and the level of the agency. */
export class elves_travel_sys extends view_base {
  private readonly refreshing = new Pending(this)
  private readonly buying = new Pending(this)
  private spendsTicket = false
  private readonly homecomings = lasting(Homecomings)

  override initWidget(): void {
    this.part('office', Landscape).showLand(`${globals.ResNetPath}training/bg_lxs`)
    this.shown('txtUnlock', globals.LanguageIndex !== KOREAN)
    this.follow(this._updateData)
    this.follow(this.drawCounts)
    this.addStateLister(({ result }) => {
      if (result && this.spendsTicket) zqx.ViewMgr.showConsumeItemTips([TICKET])
      this.spendsTicket = false
    }, 'MsgUpdateTravelAgencyRsp')
  }

  private _updateData(): void {
    const { poolInfo, travelAgencyInfo = [], postcardInfo = [] } = agency()
    const row = poolInfo && Config('travelcard')?.[poolInfo.poolLevel]
    this.write('txtLevel', poolInfo && text(LEVEL, poolInfo.poolLevel))
    this.shown('ndProgress', !!row)
    if (poolInfo && row) {
      const [id = 0] = row.reward
      this.write('txtPrize', text(PRIZE, row.vip, itemName(id)))
      this.part('progress', Gauge).show(poolInfo.poolExp, row.num)
      this.part('prize', common_itemicon_unit).setData({ id })
    }
    this.shown(
      'ndAlbumDot',
      postcardInfo.some(({ status }) => status !== 0),
    )
    const next = travelAgencyInfo.find(({ status }) => status === BACK)
    const slots = travelAgencyInfo.map((slot) => ({
      slot,
      isNext: slot === next,
      claim: () => this.homecomings.claim(slot),
    }))
    this.list('slots', elves_travelItem_unit).showItem(slots)
  }

  private drawCounts(): void {
    const { today = 0, nextcount } = zqx.CodeBase.getOneTypeCount(Count.trips) ?? {}
    const recovery = this.part('recovery', TimeLeft)
    const words = text(NEXT_TRIP, today)
    this.write('txtTrips', text(TRIPS_LEFT) + today)
    if (today >= FULL) recovery.say(ALL_READY)
    else recovery.until(nextcount, { format: (left) => `${clockTime(left)} ${words}`, over: words })
    this.part('btnRefresh', RenewalBtn).show(Count.refreshes, priceOfRefresh(), () => this.didClickRefresh())
  }

  didClickRefresh(): void {
    const price = usesLeft(Count.refreshes) > 0 ? undefined : priceOfRefresh()
    if (!affords(price)) return
    const { travelAgencyInfo = [] } = agency()
    if (travelAgencyInfo.every(({ status }) => status === TRAVELLING || status === BACK))
      return refuse(NOTHING_TO_REFRESH)
    if (this.refreshing.ask(Proto_MAP.VelkariTravel.MsgUpdateTravelAgencyReq))
      this.spendsTicket = price === TICKET
  }

  didOpenBuyView(): void {
    const { today = 0, buy = 0, costcount } = zqx.CodeBase.getOneTypeCount(Count.trips) ?? {}
    zqx.ViewMgr.showAlert({
      title: text(NOTICE),
      describe: text(BUY_TRIP, tieredPrice(TRIP_PRICE, buy)),
      sureText: text(SURE),
      cancelText: text(CANCEL),
      showCloseBtn: false,
      sureCallback: () => {
        if (today >= FULL) tell(TRIPS_FULL)
        else if (!remaining(costcount, buy)) tell(SOLD_OUT)
        else this.buying.ask(Proto_MAP.Count.MsgCountBuyReq, { groupId: Count.trips, count: 1 })
      },
    })
  }

  didOpenMapView(): void {
    zqx.CodeBase.openDesignatedUI(Way.album)
  }

  clickAddDiamond(): void {
    openRecharge()
  }

  clickAddGold(): void {
    openShop()
  }
}
