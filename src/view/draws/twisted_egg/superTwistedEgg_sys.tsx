import { call, moveTo, scaleTo, together, wait } from '#engine'
import { CostBtn, Piece, TimeLeft } from '../../../core/kit'
import { globals } from '../../../global'
import { type BaseType, Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { windowOf } from '../../activity'
import { affords } from '../../common/afford'
import { revealRewards } from '../../common/late_gains'
import { view_base } from '../../view_base'
import { DrawButtons } from '../draw_buttons'
import { DrawLock } from '../draw_lock'
import { DrawDoor, DrawLayout } from '../draw_page'
import { superTwistedEgg_unit } from './superTwistedEgg_unit'
import { EGGS, prices, stepsBetween, TWISTED_EGG } from './twisted_egg'

/** In front, on the right, on the left. */
const SLOTS = [
  { x: 4, y: -12, scale: 1, z: 3 },
  { x: 261, y: -98, scale: 0.5, z: 2 },
  { x: -267, y: -103, scale: 0.5, z: 1 },
] as const

export const layout = (
  <DrawLayout
    wash="wind"
    title={['超级扭蛋', 'Egg carousel', '빙글빙글 알']}
    line={['三色蛋，各有奖品', 'Each egg has its own prizes', '세 가지 알, 서로 다른 경품']}
    doors={[
      <DrawDoor to="prizes" click="didClickRewardFun" />,
      <DrawDoor to="ranking" click="didClickRankFun" />,
    ]}
    stage={
      <node centerX={0} bottom={330}>
        <sprite name="spBg" width={720} height={200} y={-190} scale={0.93} />
        <node scale={0.93}>
          {SLOTS.map((_, egg) => (
            <prefab is="superTwistedEgg_unit" name={`egg${egg}`} />
          ))}
        </node>
      </node>
    }
    between={108}
  >
    <Piece is="card" cover>
      <TimeLeft name="countdown" bare="page" left={24} centerY={4} />
      <CostBtn
        name="btnChange"
        text={['换蛋', 'Change', '바꾸기']}
        as="small"
        width={260}
        right={18}
        centerY={2}
        hidden
      />
    </Piece>
  </DrawLayout>
)

const [STATE, ONE, TEN, CHANGE] = [0, 1, 2, 3]
const STEP = 0.5
const COUNTDOWN = 1004067

const diamonds = (count: number) => ({ id: 1, count })

const isEggKnown = () => zqx.NewStore.getData('ActDrawCardSuper').num !== undefined
/** From 0. */
const storedEgg = () => Math.max(0, (zqx.NewStore.getData('ActDrawCardSuper').num ?? 1) - 1) % EGGS

/** Three eggs on a carousel; the one in front is drawn from. */
export class superTwistedEgg_sys extends view_base {
  private readonly lock = new DrawLock(this)
  private readonly eggs = SLOTS.map((_, egg) => this.part(`egg${egg}`, superTwistedEgg_unit))
  private front = 0
  private opened: (() => void) | undefined

  override initWidget(): void {
    this.picture('spBg', `${globals.ResNetPath}other/icon_cjnd_bj`)
    this.part('time', TimeLeft).dates(...windowOf(TWISTED_EGG, 'Show'))
    this.follow(this.draw)
    this.addStateLister(() => this.turn(), 'MsgActDrawCardSuperRefreshRsp')
    this.addStateLister(({ rwdList }) => this.open(rwdList), 'MsgActDrawCardSuperRwdListRsp')
    this.addStateLister(() => this.opened?.(), 'showReward')
    // The login's question may have been refused, as before the event.
    if (!isEggKnown()) zqx.Net.request(Proto_MAP.Activity.MsgActDrawCardSuperReq, { type: STATE })
  }

  private draw(): void {
    if (!this.lock.busy) this.arrange(storedEgg())
    this.showCountdown()
    const price = prices()
    // Who doesn't know yet which egg is in front would pay for another one's prizes.
    if (!price || !isEggKnown()) return
    const change = () => this.didClickRefresh()
    this.shown('btnChange', true)
    this.part('btnChange', CostBtn).show(diamonds(price.change), change, change)
    this.part('draws', DrawButtons).show(
      [diamonds(price.one), () => this.didClickOne()],
      [diamonds(price.ten), () => this.didClickTen()],
    )
  }

  private showCountdown(): void {
    const { countDownTime } = zqx.NewStore.getData('ActDrawCardSuper')
    const counting = { text: COUNTDOWN, format: zqx.CodeBase.getStringBySecond }
    if (countDownTime) this.part('countdown', TimeLeft).until(countDownTime, counting)
  }

  // The carousel

  private slotOf(egg: number, front = this.front): number {
    return (egg - front + EGGS) % EGGS
  }

  private arrange(front: number): void {
    this.front = front
    for (const [egg, cell] of this.eggs.entries()) {
      const { x, y, scale, z } = SLOTS[this.slotOf(egg)]!
      cell.node.stopAllActions()
      cell.node.setPosition(x, y)
      cell.node.setScale(scale, scale)
      cell.node.zIndex = z
      cell.initData(this.slotOf(egg), egg)
    }
  }

  private turn(): void {
    const egg = storedEgg()
    this.showCountdown()
    this.lock.show((done) => {
      for (const cell of this.eggs) cell.showLight(false)
      this.step(stepsBetween(this.front, egg), done)
    })
  }

  private step(left: number, done: () => void): void {
    if (!left) return done()
    const next = (this.front + 1) % EGGS
    for (const [egg, { node }] of this.eggs.entries()) {
      const { x, y, scale } = SLOTS[this.slotOf(egg, next)]!
      node.runAction(together(moveTo(STEP, x, y), scaleTo(STEP, scale)))
    }
    const arrived = () => {
      this.arrange(next)
      this.step(left - 1, done)
    }
    this.node.runAction(wait(STEP), call(arrived))
  }

  private open(rewards: readonly BaseType.RewardData[]): void {
    const egg = storedEgg()
    this.lock.show((done) => {
      this.opened = () => {
        this.opened = undefined
        done()
        revealRewards(rewards)
      }
      this.arrange(egg)
      this.eggs[egg]?.playAniFun(egg)
    })
  }

  // Taps

  didClickOne(): void {
    if (this.ask(ONE, prices()?.one)) this.lock.holdGains()
  }

  didClickTen(): void {
    if (this.ask(TEN, prices()?.ten)) this.lock.holdGains()
  }

  didClickRefresh(): void {
    this.ask(CHANGE, prices()?.change)
  }

  private ask(type: number, price: number | undefined): boolean {
    if (this.lock.busy || price === undefined || !affords(diamonds(price))) return false
    return this.lock.ask(Proto_MAP.Activity.MsgActDrawCardSuperReq, { type })
  }

  didClickRewardFun(): void {
    zqx.ViewMgr.showUI('superTwistedEgg_reward_sys')
  }

  didClickRankFun(): void {
    zqx.ViewMgr.showUI('superTwistedEgg_rank_sys')
  }
}
