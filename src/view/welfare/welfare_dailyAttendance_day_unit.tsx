import { Piece, pressable } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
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

/** The reward for a number of signed days. */
export class welfare_dailyAttendance_day_unit extends CalendarCell<DayCount> {
  protected show({ cfg, status }: DayCount): void {
    this.showReward(text(SIGNED_DAYS, cfg.cond[1]), cfg.reward, status)
    this.shown('btnGet', status === DayStatus.due)
  }

  didClickGetBtn(): void {
    if (this._data) zqx.Net.request(Proto_MAP.Activity.MsgActDailyTotalSignReq, { num: this._data.num })
  }
}
