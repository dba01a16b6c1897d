import { CellShade, Piece, pressable, SaleTag, Txt } from '../../core/kit'
import { refuse, text } from '../../mgrs/code_base/say'
import { type CalendarDay, DayStatus } from './calendar'
import { CalendarCell, CalendarFace } from './calendar_cell'

export const layout = (
  <CalendarFace>
    <node name="ndMissed" y={-12}>
      <CellShade width={92} height={92} />
      <Txt text={['补签', 'Missed', '보충']} as="label" size={22} role="stressed" dark y={4} rotation={-8} />
    </node>
    <SaleTag name="tagVip" left={-2} top={34} scale={0.8} />
    <Piece name="ndDot" is="dot" right={-2} top={-2} />
    <node name="btnGet" cover use={pressable('didClickGetBtn')} />
  </CalendarFace>
)

export interface Day extends CalendarDay {
  sign(): void
  /** Offers to make up the first missed day. */
  repair(): void
}

const DAY = 1002206
const EARLIER_FIRST = 1003202

/** A day of the sign-in. Today's and a missed one are buttons as a whole. */
export class welfare_dailyAttendance_unit extends CalendarCell<Day> {
  protected show({ cfg, day, status }: Day): void {
    const [, , vip, times] = cfg.cond
    this.showReward(text(DAY, day), cfg.reward, status)
    this.part('tagVip', SaleTag).show(Number(vip) > 0 ? `V${vip} x${times}` : undefined)
    this.shown('ndMissed', status === DayStatus.missed)
    this.shown('ndDot', status === DayStatus.due)
    this.shown('btnGet', status === DayStatus.due || status === DayStatus.missed)
  }

  override didClickLook(): void {
    if (this._data?.status !== DayStatus.done) super.didClickLook()
  }

  didClickGetBtn(): void {
    const day = this._data
    if (day?.status === DayStatus.due) day.sign()
    else if (day?.canAtt) day.repair()
    else refuse(EARLIER_FIRST)
  }
}
