import { ChoiceCell } from '../../core/component/choice'
import { CreatureCell, RingedHead } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'

export const layout = <RingedHead />

/** A species as a portrait to choose; the one in use is ticked. */
export class common_head_unit extends ChoiceCell<number> {
  protected draw(species: number): void {
    const marks = { ticked: species === roleData().head, tap: () => this.didClick() }
    this.part('head', CreatureCell).show(species, marks)
  }
}
