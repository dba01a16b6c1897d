import { ChoiceCell } from '../../core/component/choice'
import { ClaimStatus, Piece, pressable, Txt } from '../../core/kit'
import type { Activity } from '../../protocol'
import { color } from '../../skin/look'

export const layout = (
  <node width={92} height={92} use={pressable('didClick', { clickDelay: 0, delayTips: false })}>
    <Piece name="ndNormal" is="row" cover />
    <Piece name="ndSelect" is="row-on" cover hidden />
    <Txt text={['天', 'Day', '일 차']} as="note" role="note" y={22} />
    <Txt name="txtDay" as="number" size={36} y={-9} />
    <Piece name="ndTick" is="tick" width={32} height={32} right={0} bottom={2} />
    <Piece name="ndDot" is="dot" right={-2} top={-2} />
  </node>
)

/** A day of the holiday. */
export class limitActivities_holidaySignIn_day_unit extends ChoiceCell<Activity.HolidayData> {
  protected draw({ day, isOpen, taskList }: Activity.HolidayData): void {
    const has = (status: number) => isOpen && taskList.some((task) => task.status === status)
    this.write('txtDay', day)
    this.part('txtDay').opacity = isOpen ? 255 : 150
    this.part('ndNormal').color = isOpen ? color.pageLight : color.grey
    this.shown('ndTick', has(ClaimStatus.claimed))
    this.shown('ndDot', has(ClaimStatus.ready))
  }
}
