import { moveTo } from '#engine'
import { Pending } from '../../core/component/pending'
import {
  type Amount,
  amountsOf,
  Btn,
  CostBtn,
  type Goods,
  MomentLand,
  MomentTitle,
  Txt,
} from '../../core/kit'
import { DIAMONDS, lang } from '../../global'
import type { LayoutName } from '../../layouts/names'
import { getItemDataAtStr } from '../../mgrs/code_base/rewards'
import { refuse, type Translated, tell } from '../../mgrs/code_base/say'
import type { Sent } from '../../mgrs/requests'
import type { RewardList } from '../../tables/columns'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { offerMore } from './afford'
import { result_choose_unit } from './result_choose_unit'

const BALLS = [1, 2, 3]
const APART = 212
/** The entry of the prices for taking all balls. */
const ALL = 3

/** In seconds: the rewards are shown, then five swaps follow each other. */
const [SHOW, SWAP, MOVE] = [2, 0.5, 0.2]
const SWAPS = 5
const [PATIENCE, FAREWELL] = [30, 0.5]
const HASTE = 0.5

const CUT_OFF: Translated = [
  '连接中断了。如果球已打开，奖励就在背包里',
  'Connection lost. Check your bag',
  '연결 끊김. 열린 볼의 보상은 가방에 있습니다',
]

/** The cell is `result_choose_unit` or extends it. */
export const ballPick = (cell: LayoutName) => (
  <node cover fields={{ winFull: true, winMask: true }}>
    <MomentLand />
    <MomentTitle text={['挑一个球', 'Pick a ball', '볼을 고르세요']} />
    {BALLS.map((ball) => (
      <prefab is={cell} name={`ball${ball}`} x={(ball - 2) * APART} y={-10} scale={1.06} />
    ))}
    <Txt name="txtTime" as="rowTitle" dark centerX={0} bottom={164} />
    <node width={688} height={96} centerX={0} bottom={56}>
      <CostBtn
        name="btnAll"
        as="wide"
        kind="gold"
        text={['全部打开', 'Open all', '모두 열기']}
        width={420}
        hidden
      />
      <Btn name="btnFinish" as="wide" kind="gold" text={['完成', 'Done', '완료']} click="finish" hidden />
    </node>
  </node>
)

export const BALL_PICK = ballPick('result_choose_unit')

export interface BallOffer {
  /** The three rewards. */
  showReward: Goods
  /** Entries 1 and 2 price the second and the third ball, entry 3 all at once. */
  allPrice: RewardList | undefined
}

/**
 * Shows three rewards, hides them in balls, and lets the player open these: the first for nothing. Whoever waits too
 * long gets ball 1. A mode's view sends the requests and calls `reveal` with the answers.
 */
export abstract class BallPick extends view_base {
  /** Every price is in diamonds, whatever its entry names. */
  protected readonly onlyDiamonds: boolean = false

  private readonly balls = BALLS.map((ball) => this.part(`ball${ball}`, result_choose_unit))
  private readonly picking = new Pending(this, (how) => {
    if (how === 'refused') return this.deny()
    if (how === 'reconnected') this.doubt()
    this.isLast &&= how === 'answered'
  })
  /** The balls of the last request. */
  protected asked: readonly number[] = []
  private sent: Sent | undefined
  /** The player leaves with this ball. */
  private isLast = false
  /** Balls whose answer went down with the connection: the server may count them as open. */
  private readonly doubtful = new Set<result_choose_unit>()
  private rewards: Amount[] = []
  private prices: Amount[] = []
  private secondsLeft = PATIENCE

  /** Asks the server for one ball, or for all three. */
  protected abstract request(balls: number[]): Sent | undefined

  override initData({ showReward, allPrice }: BallOffer): void {
    this.rewards = amountsOf(showReward)
    // Read by place, so an entry without a price keeps its own.
    this.prices = getItemDataAtStr(allPrice, false).map(({ id = 0, rawCount }) => ({
      id: this.onlyDiamonds ? DIAMONDS : id,
      count: rawCount,
    }))
  }

  override initWidget(): void {
    for (const [at, ball] of this.balls.entries()) ball.setData({ reward: this.rewards[at] })
    this.part('btnAll', CostBtn).show(this.prices[ALL], () => this.didClickGetAll(), offerMore)
    for (let step = 0; step < SWAPS; step++) this.delayFunction(() => this.swap(), SHOW + step * SWAP)
    this.delayFunction(() => this.invite(), SHOW + (SWAPS - 1) * SWAP + MOVE)
    this.showTime()
    this.schedule(this.tick, 1)
  }

  /** `balls` are numbered from 1, each with the reward at its own place; a 0 stands for all in their order. */
  protected reveal(balls: readonly number[], rewards: Goods): void {
    // It may answer a window before this one.
    if (!this.sent || this.sent.fate === 'open') return
    const won = amountsOf(rewards)
    for (const [at, ball] of (balls.includes(0) ? BALLS : balls).entries())
      this.balls[ball - 1]?.openData(won[at])
    this.isLast = false
    this.showPrices()
    // A hasty second tap was meant for the free ball.
    for (const ball of this.balls) ball.onTap(ball._isOpen ? undefined : () => refuse(lang.ClickOver))
    this.delayFunction(() => this.invite(), HASTE)
  }

  /** The answer is "no". */
  protected deny(): void {
    if (this.isLast) this.close()
    this.isLast = false
  }

  private endTaps(): void {
    for (const ball of this.balls) ball.onTap(undefined)
  }

  private doubt(): void {
    tell(CUT_OFF)
    // All at once leaves either every ball open or none, so no price can be wrong.
    if (this.asked.length > 1) return
    for (const number of this.asked) this.doubtful.add(this.balls[number - 1]!)
    this.showPrices()
  }

  /** Each ball shows the most that it can cost. */
  private showPrices(): void {
    for (const ball of this.balls) {
      const others = this.balls.filter(
        (other) => other !== ball && (other._isOpen || this.doubtful.has(other)),
      )
      const before = Math.min(Math.max(this.picks, others.length), ALL - 1)
      if (!ball._isOpen) ball.setPrice(before ? this.prices[before] : undefined)
    }
    this.shown('btnAll', false)
    this.shown('btnFinish', true)
  }

  /** How many balls were opened. */
  protected get picks(): number {
    return this.balls.filter((ball) => ball._isOpen).length
  }

  private swap(): void {
    for (const ball of this.balls) ball.hideData()
    const first = Math.floor(Math.random() * BALLS.length)
    const pair = [first, (first + 1) % BALLS.length].map((at) => this.balls[at]!.node)
    const places = pair.map(({ x }) => Math.round(x / APART) * APART).reverse()
    for (const [at, node] of pair.entries()) node.runAction(moveTo(MOVE, places[at]!, node.y))
  }

  private invite(): void {
    this.shown('btnAll', !this.picks)
    for (const [at, ball] of this.balls.entries()) ball.onTap(() => this.pickOne(at + 1))
  }

  private didClickGetAll(): void {
    this.pick(BALLS)
  }

  private pickOne(number: number): void {
    const ball = this.balls[number - 1]!
    if (!ball._isOpen && !this.picking.holdsBack() && ball.canPay()) this.pick([number])
  }

  private pick(balls: number[], again = false): boolean {
    if (this.secondsLeft <= 0 || !this.picking.begin()) return false
    this.asked = balls
    this.sent = this.picking.guard(this.request(balls))
    // A server that has opened it may refuse, which is no news.
    if (this.sent) this.sent.isRepeated = again
    return true
  }

  /**
   * Nobody leaves without the free ball: the one whose answer was lost is asked for again, which the server either
   * opens or has opened. After two lost answers it might cost something.
   */
  private pickLast(): boolean {
    const [doubtful, ...more] = this.doubtful
    const number = doubtful ? this.balls.indexOf(doubtful) + 1 : 1
    return !this.picks && !more.length && this.pick([number], !!doubtful)
  }

  finish(): void {
    this.isLast = true
    if (!this.pickLast()) this.close()
  }

  private readonly tick = (): void => {
    // What is asked for without a line would never arrive.
    if (!zqx.Net.online || this.isCovered) return
    if (this.secondsLeft === 1) {
      this.pickLast()
      this.endTaps()
      this.unschedule(this.tick)
      this.delayFunction(() => this.close(), FAREWELL)
    }
    this.secondsLeft -= 1
    this.showTime()
  }

  private showTime(): void {
    this.write('txtTime', `(${this.secondsLeft}s)`)
  }
}
