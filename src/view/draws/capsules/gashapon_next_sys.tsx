import { call, wait } from '#engine'
import { Pending } from '../../../core/component/pending'
import {
  Banner,
  type Caption,
  Footer,
  FullView,
  ItemCell,
  Piece,
  Rich,
  RoundBtn,
  TimeLeft,
  Txt,
  worded,
} from '../../../core/kit'
import { addRtColor, getItemColorById } from '../../../mgrs/code_base/colors'
import { heldOf, itemName } from '../../../mgrs/code_base/items'
import { tell, text } from '../../../mgrs/code_base/say'
import { type Activity, type Bag, type BaseType, Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { revealRewards } from '../../common/late_gains'
import { common_itemicon_unit } from '../../item/common_itemicon_unit'
import { lacksCreatureRoom, lacksItemRoom } from '../../mail'
import { view_base } from '../../view_base'
import { DrawButtons } from '../draw_buttons'
import { DrawLock } from '../draw_lock'
import { drawsOf, FRIEND_DRAW, NORMAL_DRAW, priceCount, SENIOR_DRAW } from '../treasure'
import { CapsuleMachine } from './capsule_machine'
import { friendDrawAffordable } from './free_draws'
import {
  askSenior,
  capsuleOf,
  grandPrizeOf,
  NORMAL,
  POOLS,
  type PoolChoice,
  type PoolType,
  poolTypeOf,
  SENIOR,
} from './pools'

export const layout = (
  <FullView
    back="clickOpenGashaponView"
    beside={
      <Footer>
        <DrawButtons name="draws" centerX={0} bottom={14} />
      </Footer>
    }
  >
    <prefab is="common_currency_unit" right={0} top={0} />
    <Banner name="banner" top={54} bottom={342}>
      <CapsuleMachine name="machine" centerX={0} centerY={-22} />
      <Txt
        name="txtHeadline"
        as="rowTitle"
        dark
        top={30}
        centerX={0}
        width={420}
        align="center"
        overflow="shrink"
      />
      <RoundBtn
        icon="icon-book"
        text={['预览', 'Preview', '미리보기']}
        click="clickOpenYL"
        left={24}
        top={24}
      />
      <RoundBtn icon="icon-dice" text={['概率', 'Odds', '확률']} click="clickOpenGL" right={24} top={24} />
    </Banner>
    <Piece is="card" left={0} right={0} bottom={132} height={200}>
      <node left={92} centerY={4}>
        <sprite name="spCapsule" width={128} height={128} />
        <ItemCell name="featured" scale={1.3} hidden />
      </node>
      <Txt name="txtKind" as="label" role="note" anchor={[0, 0.5]} left={180} top={24} />
      <Rich name="rtLuck" as="label" anchor={[1, 0.5]} right={24} top={24} />
      <Rich name="rtNews" as="rowTitle" anchor={[0, 0.5]} left={180} top={60} />
      <Piece is="inset" left={176} right={20} bottom={26} height={62}>
        <row y={1} gap={12}>
          <Rich name="rtStatus" as="label" />
          <TimeLeft name="cooldown" bare="page" hidden />
        </row>
      </Piece>
    </Piece>
  </FullView>
)

const [ENTRY_WAY, ODDS_WAY, PREVIEW_WAY] = [36, 38, 39]
const [DIAMONDS, FRIEND_POINTS, TICKET] = [1, 7, 8057]
const LUCK_PER_DRAW = 5
/** Seconds from the answer to the opening, and from there to the rewards. */
const [BEFORE_OPENING, OPENING] = [0.5, 2.3]

const [READY, USED_UP, COOLING] = [1001643, 1002005, 1001657]
const [NONE_LEFT_TIP, COOLING_TIP, FEW_POINTS_TIP] = [1002003, 1001658, 1002006]
const [FEATURED, LIMIT, LIKELY, LUCK] = [1001638, 1001640, 1001641, 1001642]
const FREE_LEFT: Caption = [
  '今日免费次数：${str0}',
  'Free draws left today: ${str0}',
  '오늘 무료 횟수: ${str0}',
]
const PER_DRAW: Caption = ['（每抽+${str0}）', ' (+${str0} a draw)', ' (1회당 +${str0})']
const PRICE: Caption = ['每次${str0}友情点', '${str0} friend points a draw', '1회당 우정 포인트 ${str0}']
const FRIENDS_GIVE: Caption = [
  '与好友互赠可得友情点',
  'Swap gifts with friends for more',
  '친구와 선물을 주고받아 모으세요',
]

const askNormal = () => zqx.Net.request(Proto_MAP.Activity.MsgDrawInfoReq, { actId: NORMAL_DRAW })

/** The button is back a second before the server's time. */
function normalState() {
  const { free = 0, freeCd = 0 } = zqx.NewStore.getData('DrawInfo')
  const readyAt = freeCd - 1
  const status = free <= 0 ? USED_UP : zqx.CodeBase.isTimeStampEffective(readyAt) ? COOLING : READY
  return { free, readyAt, status }
}

/** One capsule machine, to draw from. */
export class gashapon_next_sys extends view_base {
  private readonly lock = new DrawLock(this)
  private readonly machine = this.part('machine', CapsuleMachine)
  private readonly buttons = this.part('draws', DrawButtons)
  private readonly opening = new Pending(this).shownAt(this.buttons.node)
  private type: PoolType = NORMAL
  private senior: Activity.MsgSeniorDrawInfoRsp | undefined
  private tickets = 0

  override initData(choice?: PoolChoice): void {
    this.type = poolTypeOf(choice)
  }

  override initWidget(): void {
    const pool = POOLS[this.type]
    this.lock.tellLate(
      this.type === SENIOR ? 'MsgSeniorDrawInfoRsp' : 'MsgDrawInfoRsp',
      ({ rwdList }) => rwdList,
    )
    this.tickets = heldOf(TICKET)
    this.write('txtTitle', worded(pool.title))
    this.write('txtHeadline', text(pool.headline))
    this.write('txtKind', worded(pool.title))
    this.picture('spCapsule', capsuleOf(pool))
    this.part('banner', Banner).show({ wash: pool.wash })
    this.machine.show(pool)
    this.addStateLister((update) => this._msgMapBagItemDataUpdateFunc(update), 'MsgMapBagItemDataUpdate')
    if (this.type === SENIOR) return this.showGJ()
    if (this.type === NORMAL) this.showPT()
    else this.follow(this.showYQ)
    this.addStateLister(({ rwdList }) => this.msgDrawInfoRspFun(rwdList), 'MsgDrawInfoRsp')
  }

  // The normal pool

  private showPT(): void {
    this.follow(this.PTData)
    askNormal()
  }

  private PTData(): void {
    const { free, readyAt, status } = normalState()
    this.write('rtNews', worded(FREE_LEFT, free))
    this.write('rtStatus', text(status))
    this.shown('cooldown', status === COOLING)
    if (status === COOLING) this.part('cooldown', TimeLeft).until(readyAt, { onEnd: () => this.PTData() })
    this.buttons.show([undefined, () => this.clickPTReward()])
    this.buttons.one.face.show(status === READY ? 'gold' : 'grey')
    this.buttons.dot = status === READY
  }

  clickPTReward(): void {
    if (this.lock.busy) return
    const { status } = normalState()
    const notYet = { [USED_UP]: NONE_LEFT_TIP, [COOLING]: COOLING_TIP }[status]
    this.drawNormal(NORMAL_DRAW, lacksCreatureRoom(1) ?? lacksItemRoom(1) ?? notYet)
  }

  private drawNormal(actId: number, hindrance: number | undefined): void {
    const draw = drawsOf(actId).at(-1)
    if (hindrance) tell(hindrance)
    else if (draw) this.lock.ask(Proto_MAP.Activity.MsgNormalDrawReq, { id: draw.id })
  }

  // The friendship pool

  private showYQ(): void {
    const count = priceCount(drawsOf(FRIEND_DRAW)[0])
    this.write('rtNews', worded(PRICE, count))
    this.write('rtStatus', worded(FRIENDS_GIVE))
    this.buttons.show([{ id: FRIEND_POINTS, count }, () => this.clickYQReward()])
    this.buttons.one.face.show('gold')
    this.buttons.dot = friendDrawAffordable()
  }

  clickYQReward(): void {
    if (this.lock.busy) return
    this.drawNormal(
      FRIEND_DRAW,
      lacksCreatureRoom(1) ?? (friendDrawAffordable() ? undefined : FEW_POINTS_TIP),
    )
  }

  // The senior pool

  private showGJ(): void {
    this.addStateLister((info) => this.GJData(info), 'MsgSeniorDrawInfoRsp')
    this.nowAndAt(() => this.opening.guard(askSenior()), 'NetReconnected', 'UpdateActData')
  }

  private GJData(info: Activity.MsgSeniorDrawInfoRsp): void {
    const { id, cond, drawsLeft } = grandPrizeOf(info)
    const name = addRtColor(itemName(id), getItemColorById(id))
    this.senior = info
    this.tickets = heldOf(TICKET)
    this.machine.feature(id)
    this.shown('spCapsule', !id)
    this.shown('featured', !!id)
    this.part('featured', common_itemicon_unit).setData({ id })
    this.write('txtKind', text(FEATURED))
    this.write('rtLuck', text(LUCK, info.lucknum) + worded(PER_DRAW, LUCK_PER_DRAW))
    this.write('rtNews', cond ? text(LIKELY, cond[6] ?? 1, name) : name)
    this.write('rtStatus', cond && drawsLeft < Infinity ? text(LIMIT, drawsLeft) : '')
    this.showSeniorPrices()
    this.msgDrawInfoRspFun(info.rwdList)
  }

  /** Nothing for the free draw, else tickets if there are enough, else diamonds. */
  private seniorPrice(times: 1 | 10) {
    if (times === 1 && this.senior?.free) return undefined
    if (heldOf(TICKET) >= times) return { id: TICKET, count: times }
    return { id: DIAMONDS, count: priceCount(drawsOf(SENIOR_DRAW).at(times === 1 ? 0 : -1)) }
  }

  private showSeniorPrices(): void {
    const { buttons, senior } = this
    if (!senior) return
    const [one, ten] = [this.seniorPrice(1), this.seniorPrice(10)]
    buttons.one.cost.held = one?.id === TICKET
    buttons.ten.cost.held = ten?.id === TICKET
    buttons.show([one, () => this.clickGJOneReward()], [ten, () => this.clickGJTenReward()])
    buttons.dot = !!senior.free
  }

  clickGJOneReward(): void {
    this.drawSenior(1)
  }

  clickGJTenReward(): void {
    this.drawSenior(10)
  }

  private drawSenior(times: 1 | 10): void {
    if (this.lock.busy) return
    const full = lacksCreatureRoom(times)
    if (full) return tell(full)
    const price = this.seniorPrice(times)
    if (price && !zqx.CodeBase.itemEnough({ ...price, showpop: true })) return
    const draw = drawsOf(SENIOR_DRAW).find((row) => row.times === times)
    if (draw) this.lock.ask(Proto_MAP.Activity.MsgSeniorDrawReq, { id: draw.id })
  }

  private _msgMapBagItemDataUpdateFunc({ list }: Bag.MsgMapBagItemDataUpdate): void {
    const count = this.tickets - heldOf(TICKET)
    this.tickets = heldOf(TICKET)
    if (count > 0 && list.length === 1) zqx.ViewMgr.showConsumeItemTips([{ id: TICKET, count }])
    this.showSeniorPrices()
  }

  // The result

  /** An answer without rewards is only the pool's state. */
  private msgDrawInfoRspFun(rewards: readonly BaseType.RewardData[]): void {
    if (!rewards.length) return
    this.lock.show((done) => {
      const reveal = () => {
        if (rewards[0]?.id) {
          revealRewards(rewards)
          this.machine.shut()
        }
        done()
      }
      const open = () => this.machine.aniTweenAngleFun(rewards.length)
      this.node.runAction(wait(BEFORE_OPENING), call(open), wait(OPENING), call(reveal))
    }, rewards)
  }

  clickOpenGL(): void {
    zqx.CodeBase.openDesignatedUI(ODDS_WAY, { type: this.type })
  }

  clickOpenYL(): void {
    zqx.CodeBase.openDesignatedUI(PREVIEW_WAY, { type: this.type })
  }

  clickOpenGashaponView(): void {
    zqx.CodeBase.openDesignatedUI(ENTRY_WAY)
    this.close()
  }
}
