import { ChoiceCell } from '../../core/component/choice'
import { Piece, pressable, Txt } from '../../core/kit'

const CAPTION = { as: 'label', y: 3, width: 124, align: 'center', overflow: 'shrink' } as const

export const layout = (
  <node width={144} height={60} use={pressable('didClick', { clickDelay: 0 })}>
    <Piece name="ndNormal" is="chip-off" cover>
      <Txt name="txtNormal" role="note" dark {...CAPTION} />
    </Piece>
    <Piece name="ndSelect" is="chip-on" cover>
      <Txt name="txtSelect" {...CAPTION} />
    </Piece>
  </node>
)

/** A heading of the skills of another trainer's creature. */
export class check_information_elves_details_skill_btn_unit extends ChoiceCell<{ name: string }> {
  protected draw({ name }: { name: string }): void {
    this.caption(name)
  }
}
