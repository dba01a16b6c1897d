import { ChoiceCell } from '../../core/component/choice'
import { CardTab } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'

export const layout = <CardTab click="didClick" />

const TEAM_NAME = 1001255

/** The tab of a battle team, from 0. */
export class elves_system_backpack_team_unit extends ChoiceCell<number> {
  protected draw(team: number): void {
    this.caption(text(TEAM_NAME + team))
  }
}
