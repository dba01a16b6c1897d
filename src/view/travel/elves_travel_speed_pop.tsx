import { Pending } from '../../core/component/pending'
import { Buttons, CostBtn, Plinth, Pop, Showcase, Txt } from '../../core/kit'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { affords } from '../common/afford'
import { view_base } from '../view_base'
import { clockTime, diamonds, slotAt, TRAVELLING } from './agency'

export const layout = (
  <Pop title={['旅行加速', 'Hurry home', '여행 가속']} width={688} gap={16}>
    <Showcase width={608}>
      <Plinth name="traveller" size={152} y={-54} />
    </Showcase>
    <Txt name="txtTime" as="number" />
    <Txt
      name="txtHint"
      role="note"
      width={580}
      height={80}
      align="center"
      valign="center"
      overflow="shrink"
    />
    <Buttons>
      <CostBtn name="btnTen" width={290} text={['减10分钟', '−10 min', '10분 단축']} />
      <CostBtn name="btnFinish" width={290} kind="gold" text={['立即完成', 'Finish', '즉시 완료']} />
    </Buttons>
  </Pop>
)

const PRICE = 10258
const [TEN_MINUTES, FINISH] = [1, 2]
const [TIME_LEFT, SPED_UP] = [1002362, 1002884]
const [HINTS, LAST_HINT] = [[1002445, 1002366, 1002367], 1002367] as const
const GAIN = 1

/** Buys time off a trip under way. */
export class elves_travel_speed_pop extends view_base {
  private readonly hurrying = new Pending(this)
  private trip = { id: 0, pos: 0 }
  /** The answer that is awaited ends the pop-up. */
  private isLast = false
  /** The answer that is awaited is announced. */
  private isTold = false

  override initData({ id, pos }: { id: number; pos: number }): void {
    this.trip = { id, pos }
  }

  override initWidget(): void {
    this.part('traveller', Plinth).show(this.trip.id)
    this.write('txtHint', text(HINTS[Math.floor(Math.random() * HINTS.length)]!) || text(LAST_HINT))
    this.addStateLister(({ result }) => {
      if (!result) return
      if (this.isTold) tell(zqx.CodeBase.setColorRichtext(GAIN, text(SPED_UP)))
      this.isTold = false
      if (this.isLast) this.close()
    }, 'MsgSpeedUpRsp')
    this.schedule(() => this.draw(), 0.5)
    this.follow(this.draw)
  }

  private get secondsLeft(): number {
    const { status, endTime = 0 } = slotAt(this.trip.pos) ?? {}
    return status === TRAVELLING ? zqx.CodeBase.getCountDownByTimeStamp(endTime) : 0
  }

  private priceOf(type: number) {
    return diamonds(configNumber(PRICE) * (type === FINISH ? Math.ceil(this.secondsLeft / 600) : 1))
  }

  private draw(): void {
    if (!this.secondsLeft) return this.close()
    const [ten, finish] = [() => this.didClickTen(), () => this.didClickOne()]
    this.write('txtTime', text(TIME_LEFT) + clockTime(this.secondsLeft))
    this.part('btnTen', CostBtn).show(this.priceOf(TEN_MINUTES), ten, ten)
    this.part('btnFinish', CostBtn).show(this.priceOf(FINISH), finish, finish)
  }

  /** With no more than `lastMinutes` to go, this is the last purchase. */
  private hurry(type: number, lastMinutes: number, isTold = true): void {
    if (!affords(this.priceOf(type))) return
    if (!this.hurrying.ask(Proto_MAP.VelkariTravel.MsgSpeedUpReq, { pos: this.trip.pos, type })) return
    this.isLast = Math.floor(this.secondsLeft / 60) <= lastMinutes
    this.isTold = isTold
  }

  didClickTen(): void {
    this.hurry(TEN_MINUTES, 10)
  }

  /** The server knows no half hour, so no button leads here. */
  didClickThree(): void {
    this.hurry(TEN_MINUTES, 30, false)
  }

  didClickOne(): void {
    this.hurry(FINISH, Infinity)
  }
}
