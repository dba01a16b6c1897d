import { instantiate } from '#engine'
import { Balance, Check, ClaimStatus, Piece, Purse, RoundBtn, TimeLeft } from '../../../core/kit'
import { heldOf, refuseWithout } from '../../../mgrs/code_base/items'
import { type Activity, Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { windowOf } from '../../activity'
import { revealRewards } from '../../common/late_gains'
import { openRules } from '../../common/open_rules'
import { DrawButtons, DrawDoor, DrawLayout, DrawLock, wholePrice } from '../../draws'
import { view_base } from '../../view_base'
import { wheelPicture } from '../parts'
import { PARK, parkState } from './park'
import { tovanixPark_list_unit } from './tovanixPark_list_unit'

export const layout = (
  <DrawLayout
    wash="water"
    title={['乐园', 'Park', '놀이공원']}
    one={['闯1次', 'Run 1', '1회 도전']}
    ten={['闯10次', 'Run 10', '10회 도전']}
    doors={[
      <RoundBtn icon="icon-gift" text={['奖励', 'Rewards', '보상']} click="clickOpenRwdView" size={84}>
        <Piece name="ndDot" is="dot" right={-2} top={-4} hidden />
      </RoundBtn>,
      <DrawDoor to="rules" click="clickDescView" />,
    ]}
    stage={
      <node name="ndGrounds" left={24} right={24} top={12} bottom={78}>
        <column name="tower" gap={-4} anchor={[0.5, 0]} needs={['tovanixPark_list_unit']}>
          <sprite name="spRoof" width={470} height={130} />
        </column>
      </node>
    }
    between={84}
  >
    <Piece is="card" cover>
      <Purse name="tickets" currency={0} click="clickBigShop" left={30} centerY={2} width={190} />
      <Check
        name="autoBuy"
        text={['自动购买门票', 'Auto-buy tickets', '입장권 자동 구매']}
        right={24}
        centerY={2}
      />
    </Piece>
  </DrawLayout>
)

const [DIAMONDS, TICKET, TICKET_WARE] = [1, 8082, 21001]
const [ONE, TEN] = [1, 2]
/** From here on there are only single runs. */
const TOP_FLOOR = 5
const [BUY_WAY, PASS_REWARDS_WAY] = [89, 189]

const [DATES, OVER, HEADING, RULES] = [1003211, 1002204, 1003246, 1003251]

const ticketPrice = () => ({ id: DIAMONDS, count: Config('mall')?.[TICKET_WARE]?.cost ?? 0 })

/** The park: a tower whose floors each have their prizes; some runs lead one floor up. */
export class tovanixPark_sys extends view_base {
  private readonly lock = new DrawLock(this)
  private readonly floors = new Map<number, tovanixPark_list_unit>()
  private autoBuy = false
  /** Where the next run is played, and the last one was: its answer may come after the new floor. */
  private floor = 0
  private lastFloor = 0
  /** The tickets of the last run, until they have been announced. */
  private spent = 0

  override initWidget(): void {
    this.buildTower()
    this.showDates()
    this.part('tickets', Balance).showCurrency(TICKET)
    this.showAutoBuy()
    this.follow(this.draw)
    this.follow(this.showPrices)
    this.addStateLister(() => this.refresh(), 'MsgTovanixParkInfoRsp')
    this.addStateLister((run) => this.hear(run), 'MsgRushPassRsp')
    this.lock.tellLate('MsgRushPassRsp', ({ rwdList }) => rwdList)
    zqx.Net.request(Proto_MAP.Activity.MsgTovanixParkInfoReq)
  }

  private buildTower(): void {
    const [grounds, tower] = [this.part('ndGrounds'), this.part('tower')]
    this.picture('spRoof', wheelPicture('roof'))
    for (const row of Object.values(Config('tovanixpark') ?? {}).toReversed()) {
      const node = instantiate('tovanixPark_list_unit')
      const floor = node.getComponent(tovanixPark_list_unit)!
      floor.initData(row)
      this.floors.set(row.id, floor)
      tower.addChild(node)
    }
    const arrange = () => {
      tower.setScale(Math.min(1, grounds.width / tower.width, grounds.height / tower.height))
      tower.y = -grounds.height / 2
    }
    for (const node of [grounds, tower]) node.on('size', arrange)
    arrange()
  }

  private showDates(): void {
    const [[start], [, end]] = [windowOf(PARK, 'Show'), windowOf(PARK, 'Open')]
    const days = zqx.CodeBase.getSpanByTime(start, end)
    this.part('time', TimeLeft).until(end, { text: DATES, format: () => days, over: OVER })
  }

  private refresh(): void {
    this.draw()
    if (!this.lock.busy) for (const floor of this.floors.values()) floor.highlight()
  }

  private draw(): void {
    const { curPass = 0, rwdStatus = [] } = parkState()
    this.floor = curPass
    this.shown(
      'ndDot',
      rwdStatus.some(({ status }) => status === ClaimStatus.ready),
    )
    this.showPrices()
  }

  private showPrices(): void {
    const { floor } = this
    if (!this.floors.has(floor)) return
    const price = (type: number) =>
      wholePrice({ id: TICKET, count: this.ticketsFor(type) }, heldOf(TICKET), this.autoBuy, ticketPrice())
    this.part('draws', DrawButtons).show(
      [price(ONE), () => this.click_one_battle()],
      floor < TOP_FLOOR ? [price(TEN), () => this.click_ten_battle()] : undefined,
    )
  }

  private ticketsFor(type: number): number {
    return Config('tovanixpark')?.[this.floor]?.cost[type - 1] ?? 0
  }

  private showAutoBuy(): void {
    this.part('autoBuy', Check).show(this.autoBuy, () => this.clickAutomaticBuy())
  }

  private hear(run: Activity.MsgRushPassRsp): void {
    const { spent } = this
    this.spent = 0
    if (!run.result) return this.lock.free()
    if (spent) zqx.ViewMgr.showConsumeItemTips([{ id: TICKET, count: spent }])
    const floor = this.floors.get(this.lastFloor)
    const position = floor?.positionOf(run.rwdList[0]?.id)
    this.draw()
    this.lock.show((done) => {
      if (floor && position) return floor.startAni(position, run, done)
      revealRewards(run.rwdList)
      zqx.NewStore.triggerDesignListener('tovanixPark_aniMove_showEnd')
      done()
    }, run.rwdList)
  }

  click_one_battle(): void {
    this.run(ONE)
  }

  click_ten_battle(): void {
    if (this.floor < TOP_FLOOR) this.run(TEN)
  }

  /** With auto-buy the player must be able to pay for the missing tickets. */
  private run(type: number): void {
    if (this.lock.busy) return
    const { autoBuy } = this
    const [tickets, held] = [this.ticketsFor(type), heldOf(TICKET)]
    const count = (tickets - held) * ticketPrice().count
    if (autoBuy && count > 0 && !zqx.CodeBase.itemEnough({ id: DIAMONDS, count, showpop: true })) return
    if (!autoBuy && held < tickets) return refuseWithout(TICKET)
    this.spent = Math.min(held, tickets)
    this.lastFloor = this.floor
    zqx.NewStore.triggerDesignListener('tovanixPark_list_item_hideGuan')
    this.lock.ask(Proto_MAP.Activity.MsgRushPassReq, { type, autoBuy })
  }

  clickAutomaticBuy(): void {
    this.autoBuy = !this.autoBuy
    this.showAutoBuy()
    this.showPrices()
  }

  clickBigShop(): void {
    if (!this.lock.busy) zqx.CodeBase.openDesignatedUI(BUY_WAY, { rewId: TICKET_WARE, txtMaxBuy: true })
  }

  clickOpenRwdView(): void {
    if (!this.lock.busy) zqx.CodeBase.openDesignatedUI(PASS_REWARDS_WAY)
  }

  clickDescView(): void {
    openRules(HEADING, RULES)
  }
}
