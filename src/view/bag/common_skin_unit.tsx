import { ChoiceCell } from '../../core/component/choice'
import { CardTab, Piece } from '../../core/kit'

export const layout = (
  <node width={160} height={76}>
    <CardTab click="didClick" />
    <Piece name="ndHint" is="dot" right={0} top={0} hidden />
  </node>
)

/** A part of the wardrobe to choose, by its name. */
export class common_skin_unit extends ChoiceCell<string> {
  protected draw(name: string): void {
    this.caption(name)
  }

  setHintShow(shown: boolean): void {
    this.shown('ndHint', shown)
  }
}
