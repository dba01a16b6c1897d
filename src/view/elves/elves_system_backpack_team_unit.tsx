/*
 * Draws a team's name on a chip and reports taps through didClick; a redraw starts unselected, and
 * setSelect repaints text, look and handler together.
 */
import { ChoiceCell } from '../../core/component/choice'
import { Chip } from '../../core/kit'
import { teamName } from '../../mgrs/code_base/teams'

export const layout = <Chip name="chip" />

/** The tab of a battle team, from 0. */
export class elves_system_backpack_team_unit extends ChoiceCell<number> {
  protected draw(): void {
    this.setSelect(false)
  }

  override setSelect(chosen: boolean): void {
    this.part('chip', Chip).show({ text: teamName(this.entry) }, chosen, () => this.didClick())
  }
}
