import { ChoiceCell } from '../../core/component/choice'
import { amountsOf, CreatureCell, RingedHead } from '../../core/kit'
import type { FitRow } from '../../tables/rows/cardfit'

export const layout = <RingedHead />

export const resultOf = ({ reward }: FitRow) => amountsOf(reward)[0]?.id

/** A recipe, by the creature that it makes. */
export class fit_top_item_unit extends ChoiceCell<FitRow> {
  protected draw(recipe: FitRow): void {
    this.part('head', CreatureCell).show(resultOf(recipe), { tap: () => this.didClick() })
  }
}
