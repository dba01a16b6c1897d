import { ChoiceCell } from '../../core/component/choice'
import { CardTab, Piece, type Words, worded } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { roleLevel } from './gates'

/** The chosen tab reaches over the card's edge; the others end at it. */
export const TAB_HEIGHT = { chosen: 76, other: 68 }

export const layout = (
  <CardTab click="didClickTab">
    <Piece name="ndLook" is="lock" width={36} height={36} right={-4} top={-4} hidden />
    <Piece name="ndRed" is="dot" right={-4} top={-4} hidden />
  </CardTab>
)

const OPENS_AT = 1001893

export interface SubTab {
  name: Words
  redShow?: boolean
  /** Below this level of the role it is locked, and a tap says so. */
  btnShowLv?: number
  /** It only looks locked; its panel decides what a tap does. */
  isok?: boolean
}

/** A tab on the card of a creature's panel. */
export class elves_system_cultivate_btn extends ChoiceCell<SubTab> {
  protected draw({ name, redShow, isok }: SubTab): void {
    this.caption(worded(name))
    this.shown('ndLook', this.locked || isok)
    this.shown('ndRed', redShow && !this.locked && !isok)
  }

  didClickTab(): void {
    if (this.locked) refuse(OPENS_AT, this.entry.btnShowLv)
    else this.didClick()
  }

  private get locked(): boolean {
    return (this.entry.btnShowLv ?? 0) > roleLevel()
  }
}
