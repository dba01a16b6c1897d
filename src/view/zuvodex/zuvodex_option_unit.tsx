import { ChoiceCell } from '../../core/component/choice'
import { Piece } from '../../core/kit'
import { OptionFace } from './option_face'

export const layout = (
  <OptionFace room={16}>
    <Piece name="ndArrow" is="arrow-down" right={8} centerY={3} width={24} height={24} />
  </OptionFace>
)

export interface FilterButton {
  name: string
  /** Whether its options are on show; a button without any has no arrow. */
  unfolded?: boolean
}

/** A filter of the index. */
export class zuvodex_option_unit extends ChoiceCell<FilterButton> {
  protected draw({ name, unfolded }: FilterButton): void {
    this.caption(name)
    this.shown('ndArrow', unfolded !== undefined)
    this.part('ndArrow').rotation = unfolded ? 180 : 0
  }
}
