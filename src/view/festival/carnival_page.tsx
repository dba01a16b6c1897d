/*
 * Lays out and runs the carnival's main page, which a subclass completes with its `dress`. Drawing
 * reads the box state from the store and the making costs from the activity rows, while clicks
 * only send requests. Answers come back through the listeners set in `initWidget`: a multiple
 * starts the critical animation, and the shop and ranking answers open their windows. The shop
 * answer has a second source, so `toStall` links it to the click that asked for it.
 */
import type { Content, NodeRecord } from '#engine'
import { Pending } from '../../core/component/pending'
import {
  AnimHolder,
  Festival,
  type FestivalLook,
  RoundBtn,
  TimeLeft,
  Txt,
  type Words,
  worded,
} from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { askRanking, windowOf } from '../activity'
import { openRules } from '../common/open_rules'
import { DrawDoor } from '../draws'
import { view_base } from '../view_base'
import { boxes, exchangeEntries, makingWith, RANKING } from './carnival'
import { FairWheel } from './fair_wheel'
import { CARNIVAL } from './festivals'
import { BOOTH, MakingCard } from './making_card'

/** The wheel's group: from its highest car down to the booths. */
const HEIGHT = 600

/** The layout of a `CarnivalPage`; `children` are the hosts beside the wheel. */
export function Carnival({ children, ...look }: FestivalLook & { children: Content }): NodeRecord {
  return (
    <Festival
      {...look}
      height={HEIGHT}
      foot={BOOTH}
      doors={[
        <RoundBtn icon="icon-shop" text={['商店', 'Stall', '상점']} click="didClickDh" size={84} />,
        <DrawDoor to="ranking" click="didClickPhb" />,
        <DrawDoor to="rules" click="didClickGuide" />,
      ]}
      counter={
        <row centerX={0} bottom={0} gap={10}>
          <MakingCard name="withMaterial" kind="blue" />
          <MakingCard name="withDiamonds" kind="gold" />
        </row>
      }
    >
      <FairWheel name="boxes" y={40} />
      {children}
      <node name="ndCritical" y={-110} hidden>
        <AnimHolder name="ndBurst" scale={1.6} />
        <Txt name="txtCritical" as="result" role="stressed" dark outlineWidth={5} rotation={-5} />
      </node>
    </Festival>
  )
}

const [WITH_DIAMONDS, WITH_MATERIAL] = [1, 2]
/**
 * The title of the rules window; its heading and text come from the dress.
 */
const RULES = 1001422
const DATES: Words = '${str0} - ${str1}'
/**
 * The single quotes keep `${str0}` as plain text, which `worded` fills in later: a multiple of 3
 * gives 'Lucky ×3'.
 */
const CRITICAL: Words = ['暴击 ×${str0}', 'Lucky ×${str0}', '대성공 ×${str0}']
const CRITICAL_SECONDS = 2

export interface CarnivalDress {
  /** The animation of a critical making. */
  critical: number
  rules: [heading: number, text: number]
}

/** The carnival: props are made, their points open boxes and rank the makers, and a stall takes them in exchange. */
export abstract class CarnivalPage extends view_base {
  /**
   * A subclass that sets this as a field does so after the fields below are set, so no initializer
   * here may read it.
   */
  protected abstract readonly dress: CarnivalDress
  /**
   * Making and claiming wait separately, so an open claim does not hold back a making in `make`.
   */
  private readonly making = new Pending(this)
  private readonly claiming = new Pending(this)
  /** The player is on the way to the stall. */
  private toStall = false
  private readonly withDiamonds = this.part('withDiamonds', MakingCard)
  private readonly withMaterial = this.part('withMaterial', MakingCard)

  override initWidget(): void {
    const { ViewMgr } = zqx
    this.follow(this.drawBoxes)
    this.follow(this.drawMakings)
    this.addStateLister(({ multiple }) => this.celebrate(multiple), 'MsgMakepActYXCrazePropMultipleRsp')
    this.addStateLister((shop) => {
      // It also comes after each trade.
      if (!this.toStall) return
      // Cleared before the window opens, so that the answer after a trade does not open the stall
      // a second time.
      this.toStall = false
      ViewMgr.showUI('lanternFestival_carnival_exchange_pop', null, 0, exchangeEntries(shop))
    }, 'MsgGetActYXCrazeShopRsp')
    this.addStateLister(({ type }) => {
      // The message carries its ranking's type; a list of another type opens nothing here.
      if (type === RANKING) ViewMgr.showUI('lanternFestival_carnival_rank_pop')
    }, 'MsgGetRankListRsp')
    zqx.Net.request(Proto_MAP.Activity.MsgGetActYXCrazeBoxReq)
  }

  private drawBoxes(): void {
    // Until the store has points, the wheel is drawn with 0.
    const { point = 0 } = zqx.NewStore.getData('ActYXCrazeBoxInfo')
    this.part('time', TimeLeft).dates(...windowOf(CARNIVAL, 'Open'), DATES)
    this.part('boxes', FairWheel).show({
      value: point,
      boxes: boxes(),
      claim: ({ pos }) => this.claiming.ask(Proto_MAP.Activity.MsgGetActYXCrazeBoxRwdReq, { pos }),
      look: ({ rewards }) => zqx.ViewMgr.showUI('lanternFestival_carnival_reward_sys', null, 0, { rewards }),
    })
  }

  private drawMakings(): void {
    this.withDiamonds.show(makingWith('diamonds'), () => this.didClickBuy())
    this.withMaterial.show(makingWith('material'), () => this.didClickMake())
  }

  /**
   * A multiple of 1 is an ordinary making and shows nothing.
   */
  private celebrate(multiple: number): void {
    if (multiple <= 1) return
    this.shown('ndCritical', true)
    this.write('txtCritical', worded(CRITICAL, multiple))
    this.part('ndBurst', AnimHolder).play(this.dress.critical, 1)
    // Restarts the countdown. With a second critical 1.5 seconds after the first, the text goes at
    // 3.5 seconds and not at 2, which would cut the new one short.
    this.unschedule(this.calm)
    this.scheduleOnce(this.calm, CRITICAL_SECONDS)
  }

  /**
   * Kept as a field so that `unschedule` and `scheduleOnce` get the very same function, with
   * `this` bound.
   */
  private readonly calm = () => this.shown('ndCritical', false)

  /**
   * Both buttons end here. A click during an unanswered making stops at `waiting`, before the cost
   * is even checked; `type` tells the server which means is paid with.
   */
  private make({ button }: MakingCard, type: number): void {
    if (!this.making.waiting && button.cost.check())
      this.making.ask(Proto_MAP.Activity.MsgMakepActYXCrazePropReq, { type })
  }

  didClickBuy(): void {
    this.make(this.withDiamonds, WITH_DIAMONDS)
  }

  didClickMake(): void {
    this.make(this.withMaterial, WITH_MATERIAL)
  }

  didClickDh(): void {
    // Set before the request, since the listener ignores a shop answer without it.
    this.toStall = true
    zqx.Net.request(Proto_MAP.Activity.MsgGetActYXCrazeShopReq)
  }

  didClickPhb(): void {
    askRanking(RANKING)
  }

  didClickGuide(): void {
    openRules(...this.dress.rules, { title: RULES })
  }
}
