import { ChoiceCell } from '../../../core/component/choice'
import { Piece, pressable, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'

export const layout = (
  <node width={136} height={60} use={pressable('didClick')}>
    <Piece name="ndNormal" is="chip-off" cover>
      <Txt name="txtNormal" as="label" dark y={3} />
    </Piece>
    <Piece name="ndSelect" is="chip-on" cover>
      <Txt name="txtSelect" as="label" y={3} />
    </Piece>
  </node>
)

const TEAM_NAMES = 1002391

/** A battle team, from 0; it is lit while the pet sits in it. */
export class pet_system_pet_details_team_unit extends ChoiceCell<number> {
  protected draw(team: number): void {
    this.caption(text(TEAM_NAMES + team))
  }
}
