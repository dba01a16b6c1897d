import { ChoiceCell } from '../../core/component/choice'
import { Piece, pressable, Txt } from '../../core/kit'
import { color } from '../../skin/look'

export const layout = (
  <node width={92} height={92} use={pressable('didClick', { clickDelay: 0 })}>
    <Piece name="ndNormal" is="row" cover />
    <Piece name="ndSelect" is="row-on" cover hidden />
    <Txt text={['天', 'Day', '일차']} as="note" role="note" y={22} />
    <Txt name="txtDay" as="number" size={36} y={-9} />
    <Piece name="ndTick" is="tick" width={32} height={32} right={0} bottom={2} />
    <Piece name="ndDot" is="dot" right={-2} top={-2} />
  </node>
)

export interface DayLook {
  day: number
  isOpen: boolean
  /** Something of the day waits, or was claimed. */
  dot: boolean
  tick?: boolean
}

/** The base of a day's cell on this layout. */
export abstract class DayCell<Entry> extends ChoiceCell<Entry> {
  protected showDay({ day, isOpen, dot, tick }: DayLook): void {
    this.write('txtDay', day)
    this.part('txtDay').opacity = isOpen ? 255 : 150
    this.part('ndNormal').color = isOpen ? color.pageLight : color.grey
    this.shown('ndTick', isOpen && tick)
    this.shown('ndDot', isOpen && dot)
  }
}

/** A day of an event. */
export class day_unit extends DayCell<DayLook> {
  protected draw(look: DayLook): void {
    this.showDay(look)
  }
}
