import { ChoiceCell } from '../../core/component/choice'
import { Chip } from '../../core/kit'
import { teamName } from '../../mgrs/code_base/teams'

export const layout = (
  <node width={140} height={60}>
    <Chip name="chip" />
  </node>
)

/** One of the three battle teams. */
export class spirit_team_button extends ChoiceCell<number> {
  protected draw(): void {}

  override setSelect(chosen: boolean): void {
    this.part('chip', Chip).show({ text: teamName(this.entry) }, chosen, () => this.didClick())
  }
}
