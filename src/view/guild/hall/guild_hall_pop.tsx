import { Choice } from '../../../core/component/choice'
import { List, Piece, Pop } from '../../../core/kit'
import { guildSetBy, hasGuild } from '../../../mgrs/code_base/guild'
import { color } from '../../../skin/look'
import { configRow } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { guild_hall_title_item_unit } from './guild_hall_title_item_unit'
import { HallPage, PAGE } from './hall_page'

const TITLES = 10316
const PAGES = [
  'guild_data_view_unit',
  'guild_members_view_unit',
  'guild_addList_view_unit',
  'guild_journal_view_unit',
] as const

export const layout = (
  <Pop title={['公会大厅', 'Guild hall', '길드 회관']} width={688} gap={14}>
    <node width={PAGE.width} height={76}>
      <List name="titles" cell="guild_hall_title_item_unit" direction="horizontal" gap={0} cover />
      <Piece is="line" left={0} right={0} bottom={0} height={4} color={color.brassDark} />
    </node>
    <node {...PAGE}>
      {PAGES.map((page) => (
        <prefab is={page} name={page} hidden />
      ))}
    </node>
  </Pop>
)

/** Where a guild is run: its record, members, applicants and journal. */
export class guild_hall_pop extends view_base {
  private readonly titles = new Choice(this.list('titles', guild_hall_title_item_unit), {
    chosen: ({ id }) => zqx.NewStore.triggerDesignListener('guild_hall_updateTitle', { index: id }),
    repeats: true,
  })

  override initWidget(): void {
    this.addStateLister(({ index }) => this.turnTo(index - 1), 'guild_hall_updateTitle')
    this.addStateLister(() => this.close(), 'su_closeView')
    this.addStateLister((change) => guildSetBy(change) === 0 && this.close(), 'MsgRoleAttrUpdate')
    // A new login brings the membership without a push.
    this.addStateLister(() => (hasGuild() ? this.turnTo(this.titles.index) : this.close()), 'MsgRoleDataRsp')
    const names = zqx.CodeBase.getConfigRealStr(configRow(TITLES), 'content').split('|')
    this.titles.show(names.slice(0, PAGES.length).map((name, at) => ({ id: at + 1, name })))
    this.turnTo(0)
  }

  private turnTo(chosen: number): void {
    this.titles.mark(chosen)
    for (const [at, page] of PAGES.entries()) this.shown(page, at === chosen)
    const page = PAGES[chosen]
    if (page) this.part(page, HallPage).open()
  }
}
