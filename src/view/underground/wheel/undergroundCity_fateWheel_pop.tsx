import { Pending } from '../../../core/component/pending'
import {
  amountsOf,
  Banner,
  lapsTo,
  Piece,
  PieceBtn,
  Pop,
  pressable,
  RunningLight,
  Txt,
} from '../../../core/kit'
import { refuse, text } from '../../../mgrs/code_base/say'
import { cityData } from '../../../mgrs/code_base/underground'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { openRules } from '../../common/open_rules'
import { view_base } from '../../view_base'
import { claim, noteSpin } from './claim'
import { undergroundCity_fateWheel_unit } from './undergroundCity_fateWheel_unit'

declare module '../../../newStore' {
  interface DesignEvents {
    /** True for a draw on the fate wheel, false when it closes. */
    get_Reward: boolean
  }
}

const [DRAWS, MILESTONE, NO_DRAWS, HEADING, RULES] = [1002716, 1002714, 1002237, 1003351, 1003049]
/** Seconds until a wheel that came after a fight closes by itself. */
const PATIENCE = 9
/** For so long it waits for who reads about a prize. Whatever lies over it then, an automatic run has to go on. */
const READING = 60
const MILESTONES = 10

/** Degrees from slot to slot, clockwise from the top. */
const STEP = 36
const RING = Array.from({ length: 360 / STEP }, (_, at) => at * STEP)

const onRing = (degrees: number, radius: number) => ({
  x: Math.round(radius * Math.sin((degrees * Math.PI) / 180)),
  y: Math.round(radius * Math.cos((degrees * Math.PI) / 180)),
})

export const layout = (
  <Pop title={['命运转盘', 'Fate wheel', '운명의 룰렛']} width={688} gap={10}>
    <Banner name="ndWheel" wash="night" width={608} height={608}>
      {RING.map((degrees) => (
        <Piece
          is="bar-orange"
          width={140}
          rotation={degrees + STEP / 2}
          {...onRing(degrees + STEP / 2, 215)}
        />
      ))}
      {RING.map((degrees) => (
        <Piece is="star-gold" width={30} height={30} {...onRing(degrees + STEP / 2, 134)} />
      ))}
      {RING.map((degrees, at) => (
        <prefab is="undergroundCity_fateWheel_unit" name={`slot${at}`} {...onRing(degrees, 226)} hidden />
      ))}
      <Piece name="btnDraw" is="round-gold" width={176} height={176} use={pressable('didClickDraw')}>
        <Txt text={['转动', 'Spin', '돌리기']} as="viewTitle" size={48} dark y={8} />
      </Piece>
      <row name="ndClosing" left={18} top={16} gap={6} hidden>
        <Txt text={['自动关闭', 'Closes by itself', '자동으로 닫힘']} as="note" dark />
        <Txt name="txtCountdown" as="note" dark />
      </row>
      <PieceBtn name="btnHelp" is="help" scale={0.8} right={10} top={10} click="didClickDescribe" />
    </Banner>
    <Txt name="txtDraws" as="rowTitle" />
    <Txt name="txtMilestone" as="note" role="note" />
  </Pop>
)

/** The next floor that is sure to give a draw. */
export function milestone(floor: number, won: boolean): number {
  return floor % MILESTONES === 0 && !won ? floor : MILESTONES * (Math.floor(floor / MILESTONES) + 1)
}

const seasonSlots = () =>
  Object.values(Config('dungeonturntable') ?? {})
    .filter(({ quarter }) => quarter === cityData().season)
    .slice(0, RING.length)
    .map(({ id, reward }) => ({ row: id, prize: amountsOf(reward)[0] ?? { id: 0, count: 0 } }))

/** The prize wheel: the server picks a slot, a light runs to it, and then it is claimed. */
export class undergroundCity_fateWheel_pop extends view_base {
  private readonly drawing = new Pending(this)
  private readonly slots = seasonSlots()
  private readonly cells = this.slots.map((_, at) => this.part(`slot${at}`, undergroundCity_fateWheel_unit))
  private readonly marquee = new RunningLight(this.part('ndWheel'), (cell) => this.light(cell))
  private secondsLeft = 0
  private secondsCovered = 0

  override initData({ isGetNum }: { isGetNum?: boolean } = {}): void {
    this.secondsLeft = isGetNum ? PATIENCE : 0
  }

  override initWidget(): void {
    for (const [at, cell] of this.cells.entries()) {
      cell.node.active = true
      cell.setData(this.slots[at]!.prize)
    }
    this.light(0)
    this.follow(this.showDraws)
    this.addStateLister(() => this.spin(), 'MsgGetFateRingRewardIdRsp')
    // It may have been open before the fight.
    this.addStateLister(() => cityData().isPopView && this.countDown(PATIENCE), 'closeGameOver')
    if (this.secondsLeft) this.countDown(this.secondsLeft)
  }

  private countDown(seconds: number): void {
    if (this.drawing.waiting || this.marquee.running) return
    this.secondsLeft = seconds
    this.shown('ndClosing', true)
    this.write('txtCountdown', `(${seconds}s)`)
    this.unschedule(this.tick)
    this.schedule(this.tick, 1)
  }

  /** However it goes, a draw that was spent brings its prize. */
  override onDestroy(): void {
    super.onDestroy()
    if (this.marquee.running) claim()
  }

  override close(): void {
    if (!this.isValid) return
    super.close()
    zqx.NewStore.triggerDesignListener('get_Reward', false)
  }

  didClickDraw(): void {
    if (this.drawing.waiting || this.marquee.running) return
    if ((cityData().fateCount ?? 0) <= 0) return refuse(NO_DRAWS)
    if (!this.drawing.ask(Proto_MAP.Dungeons.MsgGetFateRingRewardIdReq)) return
    noteSpin()
    zqx.NewStore.triggerDesignListener('get_Reward', true)
    this.unschedule(this.tick)
    this.shown('ndClosing', false)
  }

  didClickDescribe(): void {
    openRules(HEADING, RULES)
  }

  private readonly tick = (): void => {
    if (this.isCovered && this.secondsCovered++ < READING) return
    this.secondsLeft -= 1
    if (this.secondsLeft > 0) this.write('txtCountdown', `(${this.secondsLeft}s)`)
    else this.close()
  }

  private showDraws(): void {
    const { fateCount = 0, passId = 1, isNext = false, passAll } = cityData()
    const next = milestone(passId, isNext)
    this.write('txtDraws', text(DRAWS, fateCount))
    this.shown('txtMilestone', !passAll && !!Config('dungeonpass')?.[next])
    this.write('txtMilestone', text(MILESTONE, next))
  }

  private light(lit: number): void {
    for (const [at, cell] of this.cells.entries()) cell.light(at === lit)
  }

  private spin(): void {
    noteSpin()
    const { rewardId } = cityData()
    const target = this.slots.findIndex(({ row }) => row === rewardId)
    if (target < 0) {
      console.error('The fate wheel has no slot', rewardId)
      return claim()
    }
    this.marquee.run(lapsTo(this.slots.length, target), () => {
      claim()
      zqx.ViewMgr.showUI('undergroundCity_fateWheel_reward_pop', null, 0, this.slots[target]!.prize, true)
    })
  }
}
