import { Piece, pressable } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { type DayCount, DayStatus } from './calendar'
import { CalendarCell, CalendarFace } from './calendar_cell'

export const layout = (
  <CalendarFace>
    <node name="btnGet" cover use={pressable('didClickGetBtn')}>
      <Piece is="dot" right={-2} bottom={0} />
    </node>
  </CalendarFace>
)

export const SIGNED_DAYS = 1003175

type Count = DayCount & { claim(num: number): void }

/** The reward for a number of signed days. */
export class welfare_dailyAttendance_day_unit extends CalendarCell<Count> {
  protected show({ cfg, status }: Count): void {
    this.showReward(text(SIGNED_DAYS, cfg.cond[1]), cfg.reward, status)
    this.shown('btnGet', status === DayStatus.due)
  }

  didClickGetBtn(): void {
    this._data?.claim(this._data.num)
  }
}
