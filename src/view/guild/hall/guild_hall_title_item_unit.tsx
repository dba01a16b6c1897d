import { ChoiceCell } from '../../../core/component/choice'
import { CardTab, Piece } from '../../../core/kit'
import { leadsGuild } from '../../../mgrs/code_base/guild'
import { askApplicants } from '../guild_facts'
import { PAGE } from './hall_page'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A tab of the guild's hall was chosen, from 1. */
    guild_hall_updateTitle: { index: number }
  }
}

const APPLICANTS = 3

export const layout = (
  <CardTab width={PAGE.width / 4} click="clickTitleFunc">
    <Piece name="ndApplied" is="dot" right={0} top={0} hidden />
  </CardTab>
)

/** A tab of the hall; that of the applicants tells when somebody waits for the player's word. */
export class guild_hall_title_item_unit extends ChoiceCell<{ id: number; name: string }> {
  override initWidget(): void {
    this.addStateLister(
      ({ list }) => this.shown('ndApplied', this.decides && list.length > 0),
      'MsgRequestListRsp',
    )
    this.addStateLister(({ result }) => result && this.shown('ndApplied', false), 'MsgReqListOneClickRsp')
  }

  private get decides(): boolean {
    return this.entry?.id === APPLICANTS && leadsGuild()
  }

  protected draw({ name }: { name: string }): void {
    this.caption(name)
    this.shown('ndApplied', false)
    if (this.decides) askApplicants()
  }

  clickTitleFunc(): void {
    this.didClick()
  }
}
