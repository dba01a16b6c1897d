import { ChoiceCell } from '../../core/component/choice'
import { Piece, pressable, Txt } from '../../core/kit'

export const layout = (
  <Piece is="row" width={88} height={74} use={pressable('didClick')}>
    <Piece name="ndSelect" is="row-on" cover hidden />
    <Txt name="txtNormal" as="tab" role="note" centerX={0} centerY={2} />
    <Piece name="ndSuo" is="lock" centerX={0} centerY={3} scale={0.8} hidden />
  </Piece>
)

export interface BagPage {
  /** Still to be bought. */
  suo: boolean
}

/** The button of a page of the bag. */
export class common_bag_unit extends ChoiceCell<BagPage> {
  protected draw({ suo }: BagPage): void {
    this.caption(this.index + 1)
    this.shown('txtNormal', !suo)
    this.shown('ndSuo', suo)
  }
}
