import { call, loop, moveTo, scaleTo, together } from '#engine'
import { Pending } from '../../core/component/pending'
import { getRewardPath } from '../../core/component/picture_paths'
import { type Amount, Balance, BtnFace } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { refuse, tell, tellPrice, text } from '../../mgrs/code_base/say'
import type { Sent } from '../../mgrs/requests'
import { Proto_MAP } from '../../protocol'
import { textColor } from '../../skin/look'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { BALL_WARES, type BallTap, openWare } from '../common/ball_cell'
import { CatchScene, QUARRY } from '../common/catch_scene'
import { openRules } from '../common/open_rules'
import { view_base } from '../view_base'
import { BAG, CATCH_LAYOUT } from './catch_layout'
import {
  type Ground,
  groundOf,
  hasTickets,
  huntEnd,
  isHuntOver,
  nextPayment,
  type RerollPrice,
  rerollPrice,
  rowOfGround,
  SHORT,
  shortageOf,
} from './grounds'
import { hunting_bagItem_unit } from './hunting_bagItem_unit'
import { hunting_spriteBalls_unit } from './hunting_spriteBalls_unit'
import { LuckBar } from './luck_bar'
import { PoolStrip } from './pool_strip'

export const layout = CATCH_LAYOUT

const BACKGROUNDS = 10263
const AUTO_WAY = 97
const FIRST_TITLE = 1002344
const [AUTO, STOP, RUN_OVER, RUNNING] = [1002148, 1002187, 1002347, 1002348]
const [NO_CREATURE, NO_BALL] = [1002146, 1002151]
const [RULES, RULES_TITLE, RULES_TEXT] = [1001422, 1002135, 1002136]

/** In seconds. */
const [SETTLING, TO_THE_BAG, MISS_SHOWN] = [2, 0.6, 0.85]
/** A later error no longer means the entry. */
const AT_THE_GATE = 5

/** One hunting ground: rerolls by hand or until a chosen creature comes, and balls to catch it with. */
export class hunting_catch_sys extends view_base {
  private readonly rerolling = new Pending(this, (how) => how === 'answered' || this.rest())
  private readonly throwing = new Pending(this)
  private readonly scene = this.part('scene', CatchScene)
  private readonly pool = this.part('pool', PoolStrip)
  private entered!: Ground
  private price!: RerollPrice
  private endsWithEvent = false

  /** From a reroll's request to the end of its settling, and all through an automatic run. */
  private busy = false
  /** The creature that the automatic run looks for. */
  private huntingId: number | undefined
  /** The first marquee is over. */
  private started = false
  /** Of the reroll that was asked for last; kept through a run, which never turns from tickets to gold. */
  private payment!: Amount
  private wasOffered = false
  /** What the next answer is to announce as spent. */
  private spent: Amount | undefined
  private ball = 0

  /** Nothing answers it, but it can be refused. */
  private entry: Sent | undefined

  private readonly guide = { rerolled: false, caught: false, blocksClose: false }

  override initData({
    item,
    costId,
    isActivity,
  }: {
    item: Ground
    costId: number
    isActivity?: boolean
  }): void {
    this.entered = item
    this.price = rerollPrice(item.idx, costId)
    this.payment = nextPayment(this.price)
    this.endsWithEvent = !!isActivity && !!huntEnd()
  }

  override initWidget(): void {
    const { idx } = this.ground
    // The other requests name no ground, so a new connection has to learn it first.
    this.nowAndAt(this.enter, 'NetReconnected')
    this.addStateLister((sent) => {
      if (sent === this.entry && sent.fate === 'refused' && loop.time - sent.at < AT_THE_GATE) this.leave()
    }, 'requestEnded')
    this.write('txtTitle', text(FIRST_TITLE + idx - 1))
    this.scene.showLand(configList(BACKGROUNDS)[idx - 1])
    this.part('tickets', Balance).showCurrency(this.price.tickets.id)
    this.addStateLister((answer) => {
      if (answer.idx === idx) this.rerolled()
      else this.rest()
    }, 'MsgHuntingChangeRsp')
    this.addStateLister((answer) => {
      if (answer.idx === idx) this.thrown()
    }, 'MsgHuntingCatchRsp')
    this.addStateLister((huntingId) => {
      this.huntingId = huntingId
      if (this.rerolling.ask(Proto_MAP.Hunting.MsgHuntingChangeReq)) this.beginRun()
    }, 'hunting_change')
    this.follow(this.drawGoods)
    // A new connection brings the ground anew, with what a lost answer would have told.
    this.nowAndAt(this.drawAtRest, 'MsgHuntingListRsp')
    if (this.endsWithEvent) this.schedule(() => isHuntOver() && this.didClickClose(), 0.5)
  }

  // Entering

  private enter(): void {
    this.entry = zqx.Net.request(Proto_MAP.Hunting.MsgHuntingEnterReq, { idx: this.entered.idx })
  }

  private leave(): void {
    zqx.ViewMgr.closeUI('hunting_oneCollection_pop')
    this.close()
  }

  private get ground(): Ground {
    return groundOf(this.entered.idx) ?? this.entered
  }

  private get isCatching(): boolean {
    return this.throwing.waiting || this.scene.isThrowing || this.part('spCatch').active
  }

  /** The reroll, the balls and the rules wait; a run says so. */
  private isHeldBack(): boolean {
    if (this.isCatching) return true
    if (this.busy && this.huntingId) refuse(RUNNING)
    return this.isStillRolling()
  }

  // Drawing

  private drawAtRest(): void {
    this.rest()
    this.drawGround()
    this.drawCreature()
  }

  private drawGround(): void {
    const { cardList, cardId, rwdList, lucky } = this.ground
    this.pool.show(cardList, cardId)
    this.part('luck', LuckBar).show(lucky)
    this.list('caught', hunting_bagItem_unit).showItem(
      this.pool.species.map((id) => {
        const count = rwdList.find((caught) => caught.id === id)?.count
        return { item: { id }, unLock: !!count, count: count ? `X${count}` : '' }
      }),
    )
  }

  private drawCreature(): void {
    const { cardId } = this.ground
    this.scene.show(cardId > 0 ? cardId : undefined)
    this.shown('ndHint', cardId <= 0)
    if (cardId <= 0) this.pool.light(0)
  }

  private drawGoods(): void {
    const { id, count } = nextPayment(this.price)
    this.picture('spPrice', getRewardPath(id))
    this.write('txtPrice', `X${hasTickets(this.price) || this.price.gold ? count : 0}`)
    this.part('txtPrice').color = textColor.onDark[heldOf(id) < count ? 'short' : 'enough']
    const click = (tap: BallTap) => this.throwBall(tap)
    this.list('balls', hunting_spriteBalls_unit).showItem(
      (rowOfGround(this.ground.idx)?.itemid ?? []).map((id) => ({ id, count: heldOf(id), click })),
    )
  }

  private tellSpent(): void {
    tellPrice(this.spent)
    this.spent = undefined
  }

  // Rerolls

  didClickChangeOne(): void {
    if (!this.isHeldBack()) this.reroll()
  }

  didClickOneGet(): void {
    if (this.isCatching) return
    if (this.started && this.huntingId) return this.stop()
    if (this.isStillRolling()) return
    const { tickets, gold } = this.price
    this.payment = nextPayment(this.price)
    zqx.CodeBase.openDesignatedUI(AUTO_WAY, {
      item: this.ground,
      cost: tickets.count,
      costId: tickets.id,
      costGold: gold?.count ?? 0,
      curCostId: this.payment.id,
    })
  }

  /** Whom the run has found last is seen before the player can go on. */
  private stop(): void {
    if (!this.pool.isRunning && !this.scene.isAppearing) return this.rest()
    this.huntingId = undefined
    this.part('btnAuto', BtnFace).show('blue', AUTO)
  }

  /** A run that was stopped may have left a request under way. */
  private isStillRolling(): boolean {
    return this.busy || this.rerolling.holdsBack()
  }

  private beginRun(): void {
    this.started = false
    this.awaitReroll()
  }

  private reroll(): void {
    if (!this.started || !this.huntingId || hasTickets(this.price)) this.payment = nextPayment(this.price)
    const short = shortageOf(this.ground.idx, this.price, this.payment.id)
    if (!short) {
      if (this.rerolling.ask(Proto_MAP.Hunting.MsgHuntingChangeReq)) this.awaitReroll()
      return
    }
    if (short === 'gold') zqx.ViewMgr.showGoldView(SHORT.gold)
    else refuse(SHORT.tickets)
    if (short === 'tickets' && this.huntingId) tell(RUN_OVER)
    this.rest()
  }

  private awaitReroll(): void {
    this.cutShort()
    this.wasOffered = this.ground.cardId > 0
    this.spent = this.payment
    this.busy = true
  }

  private rerolled(): void {
    const { result, cardId } = this.ground
    if (result) this.tellSpent()
    if (!result || cardId <= 0) return this.drawAtRest()
    this.busy = true
    this.drawGround()
    this.shown('ndHint', false)
    if (this.wasOffered) this.scene.take()
    this.runMarquee()
  }

  private runMarquee(): void {
    this.unschedule(this.goOn)
    this.pool.runTo(this.ground.cardId, () => this.settle())
  }

  private settle(): void {
    this.scene.appear(this.ground.cardId, () => {
      if (!(this.started && this.huntingId)) this.guide.rerolled = true
    })
    if (this.huntingId) this.part('btnAuto', BtnFace).show('red', STOP)
    this.started = true
    this.scheduleOnce(this.goOn, SETTLING)
  }

  private readonly goOn = (): void => {
    const { huntingId } = this
    if (huntingId && huntingId !== this.ground.cardId) return this.reroll()
    if (huntingId) tell(RUN_OVER)
    this.rest()
  }

  /** Frees the controls, and ends an automatic run. */
  private rest(): void {
    this.unschedule(this.goOn)
    this.huntingId = undefined
    this.busy = false
    this.started = false
    this.part('btnAuto', BtnFace).show('blue', AUTO)
  }

  /** After a catch the player can act while the marquee of the next creature still plays. */
  private cutShort(): void {
    this.unschedule(this.goOn)
    this.drawGround()
    this.drawCreature()
  }

  // Throws

  private throwBall({ count, index, itemId }: BallTap): void {
    if (this.isHeldBack()) return
    const ware = BALL_WARES[index]
    if (count <= 0 && !ware) return refuse(NO_BALL)
    if (this.ground.cardId <= 0) return refuse(NO_CREATURE)
    if (count <= 0 && ware) return openWare(ware)
    this.cutShort()
    this.shown('ndMissed', false)
    this.throwing.ask(Proto_MAP.Hunting.MsgHuntingCatchReq, { itemId })
    this.spent = { id: itemId, count: 1 }
    this.ball = itemId
  }

  private thrown(): void {
    const { result, cardId } = this.ground
    // Drawn anew, the pool ends the marquee of a late reroll, which would have freed the controls.
    if (this.pool.isRunning) this.drawAtRest()
    else this.drawGround()
    if (result && cardId > 0) this.runMarquee()
    this.scene.throwBall(result, () => (result ? this.putAway() : this.missed()))
    this.tellSpent()
  }

  private missed(): void {
    this.shown('ndMissed', true)
    this.unschedule(this.hideMissed)
    this.scheduleOnce(this.hideMissed, MISS_SHOWN)
  }

  private readonly hideMissed = (): void => this.shown('ndMissed', false)

  private putAway(): void {
    const ball = this.part('spCatch')
    this.drawCreature()
    ball.active = true
    this.picture('spCatch', getRewardPath(this.ball))
    ball.setPosition(QUARRY.x, QUARRY.y)
    ball.setScale(1)
    ball.runAction(
      together(moveTo(TO_THE_BAG, BAG.x, BAG.y), scaleTo(TO_THE_BAG, 0.6)),
      call(() => {
        ball.active = false
        this.guide.caught = true
      }),
    )
  }

  // The other controls

  didClickIsShowBag(): void {
    const open = !this.part('ndBag').active
    this.shown('ndBag', open)
    this.part('ndArrow').rotation = open ? -90 : 90
  }

  didClickOpenItem(): void {
    if (this.isHeldBack()) return
    openRules(RULES_TITLE, RULES_TEXT, { title: RULES })
  }

  didClickClose(): void {
    if (this.guide.blocksClose) return
    zqx.Net.request(Proto_MAP.Hunting.MsgHuntingFinishReq)
    this.leave()
  }

  // For the guide

  isChangFinish(): boolean {
    return this.guide.rerolled
  }

  isCatchFinish(): boolean {
    return this.guide.caught
  }

  closeBack(): void {
    this.guide.blocksClose = true
  }

  recoverClose(): void {
    this.guide.blocksClose = false
  }
}
